/*
 * Works out the stats of a troop or the rover for display, with one shared StatCalculator doing
 * the arithmetic. Own stats come from id, level and grade, while the bonuses of cyberware and
 * chips are gathered in a separate group. CalcActorStatContainer then joins the two, so the own
 * stats passed to it should not contain the gear yet.
 */
using UserData;

using OwnStats = InGame.Actor.StatContainer<InGame.Actor.ActorStatType>;
using Sources = InGame.Actor.StatContainerGroup<Quarnel.ExternalStatType, string>;

namespace Quarnel;

public static partial class ActorHelper
{
    /// <summary>The numbers of what the player owns, outside battle.</summary>
    public static class ViewStatCalculator
    {
        private static readonly StatCalculator _statCalculator = new();

        public static OwnStats GetActorStatContainer(TroopData troop) =>
            _statCalculator.GetActorStatContainer(troop.TroopId, troop.Level, troop.Grade);

        public static OwnStats GetActorStatContainer(UserData.Rcr rcr) =>
            _statCalculator.GetActorStatContainer(rcr.DataId, rcr.Level, rcr.Grade);

        public static OwnStats CalcActorStatContainer(OwnStats own, Sources external) =>
            _statCalculator.GetCalcActorStatContainer(own, external);

        /// <summary>
        /// Runs the whole chain for a troop: own stats, then the group from its cyberware, then
        /// both combined.
        /// </summary>
        public static OwnStats CalcActorStatContainer(TroopData troop, IReadOnlyList<CyberWareInfo>? cyberWares) =>
            CalcActorStatContainer(GetActorStatContainer(troop), GetExternalStatContainerGroup(cyberWares));

        public static Sources GetExternalStatContainerGroup(IReadOnlyList<CyberWareInfo>? cyberWares)
        {
            // Null counts as no cyberware, and the group still gets both of its entries, merged
            // from nothing.
            cyberWares ??= [];
            var chips = GetAllUpgradeChipStatContainerGroup(cyberWares.SelectMany(cyberWare => cyberWare.UpgradeChips));

            var group = new Sources();
            // Chips and parts are each merged first, so the group holds two sources under fixed
            // names, however many parts there are.
            group.AddStatContainer("upgradeChipStatContainer", chips.GetMergeContainer());
            group.AddStatContainer("cyberWareStatContainer", GetAllCyberWareStatContainerGroup(cyberWares).GetMergeContainer());
            return group;
        }

        public static StatContainer<ExternalStatType> GetCyberWareStatContainer(CyberWareInfo cyberWare) =>
            _statCalculator.GetCyberWareStatContainer(cyberWare);

        public static StatContainer<ExternalStatType> GetUpgradeChipStatContainer(UpgradeChipInfo chip) =>
            _statCalculator.GetUpgradeChipStatContainer(chip);

        public static Sources GetAllCyberWareStatContainerGroup(IEnumerable<CyberWareInfo> cyberWares) =>
            _statCalculator.GetAllCyberWareStatContainerGroup(cyberWares);

        public static Sources GetAllUpgradeChipStatContainerGroup(IEnumerable<UpgradeChipInfo> chips) =>
            _statCalculator.GetAllUpgradeChipStatContainerGroup(chips);
    }
}
