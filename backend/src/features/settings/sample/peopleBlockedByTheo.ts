import { addTownPeople, addSamplePerson, personId } from '../../../sample/people.ts';
import type { Scenario } from '../../../sample/Scenario.ts';
import { twoMembers } from '../../../sample/twoMembers.ts';

/** Adds 25 people whom Theo has blocked. */
export const addPeopleBlockedByTheo: Scenario = ({ data }) => {
  for (let i = 1; i <= 25; i++) {
    const { id } = addSamplePerson(data, `boat_bargain_${i}`);
    data.blocks.set(personId('theo'), id, true);
  }
};

/** `twoMembers` and Theo, who has blocked 25 people. */
export const peopleBlockedByTheo: Scenario = (site) => {
  twoMembers(site);
  addTownPeople(site.data, ['theo']);
  addPeopleBlockedByTheo(site);
};
