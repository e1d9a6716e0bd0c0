import { failureOf } from '../../../core/failure';
import { runGraphQLQuery, runGraphQLRequest } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readObjects, readText } from '../../../core/json';
import type { Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { parseCircleCustomRole, roleFields, type CircleCustomRole } from '../domain/circleRoles';

export const getCircleCustomRoles = (circleId: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query($circleId: String!) { getCircleCustomRoles(circleId: $circleId) { edges { ${roleFields} } } }`,
      (data) => readObjects(readObject(data, 'getCircleCustomRoles'), 'edges').map(parseCircleCustomRole),
      { circleId },
    ),
    failureOf('GetCircleRolesFailure'),
  );

export const createCircleCustomRole = (circleId: Id, role: CircleCustomRole) =>
  mapFailure(
    runGraphQLRequest(
      `mutation($createCircleCustomRoleInput: CreateCircleCustomRoleInput!) {
        createCircleCustomRole(createCircleCustomRoleInput: $createCircleCustomRoleInput) { roleId }
      }`,
      (data): Id => readText(readObject(data, 'createCircleCustomRole'), 'roleId'),
      { createCircleCustomRoleInput: { circleId, ...roleInputOf(role) } },
    ),
    failureOf('CreateCircleRoleFailure'),
  );

export const updateCircleCustomRole = (circleId: Id, role: CircleCustomRole) =>
  mapFailure(
    runGraphQLRequest(
      `mutation($updateCircleCustomRoleInput: UpdateCircleCustomRoleInput!) {
        updateCircleCustomRole(updateCircleCustomRoleInput: $updateCircleCustomRoleInput) { roleId }
      }`,
      (data): Id => readText(readObject(data, 'updateCircleCustomRole'), 'roleId'),
      { updateCircleCustomRoleInput: { circleId, roleId: role.roleId, ...roleInputOf(role) } },
    ),
    failureOf('UpdateCircleRoleFailure'),
  );

const roleInputOf = ({ originalName: name, color, emoji, permissions }: CircleCustomRole) => ({
  name,
  color,
  emoji,
  ...permissions,
});

export const deleteCircleCustomRole = (circleId: Id, roleId: Id) =>
  runVoidMutation(
    'DeleteRoleFailure',
    `mutation($roleId: ID!, $circleId: ID!) {
      deleteCircleCustomRole(deleteCircleCustomRoleInput: { roleId: $roleId, circleId: $circleId }) { success }
    }`,
    { roleId, circleId },
  );

export interface RoleAssignment {
  circleId: Id;
  roleId: Id;
  userId: Id;
}

export const addCustomRoleToUserInCircle = (assignment: RoleAssignment) =>
  runVoidMutation(
    'AssignUserRoleFailure',
    `mutation($circleId: String!, $roleId: String!, $userId: String!) {
      addCustomRoleToUserInCircle(
        addCustomRoleToUserInCircleInput: { circleId: $circleId, roleId: $roleId, userId: $userId }
      ) { success }
    }`,
    { ...assignment },
  );

export const deleteCustomRoleFromUserInCircle = (assignment: RoleAssignment) =>
  runVoidMutation(
    'UnAssignUserRoleFailure',
    `mutation($circleId: String!, $roleId: String!, $userId: String!) {
      deleteCustomRoleFromUserInCircle(
        deleteCustomRoleFromUserInCircleInput: { circleId: $circleId, roleId: $roleId, userId: $userId }
      ) { success }
    }`,
    { ...assignment },
  );
