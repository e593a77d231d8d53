using UserData;

namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Which squad modules are offered.</summary>
    public sealed partial class SquadModules
    {
        private const string NothingFound = "부대개조 랜덤 값 찾기 실패함 !";

        /// <summary>How likely the grade is rolled, beside the other grades' weights.</summary>
        public static float GetProbability(GradeType grade, IReadOnlyList<WorkshopTechnology> technologies)
        {
            var added = 0f;
            foreach (var technology in technologies)
            {
                if (technology.TableData.Parser is SquadModuleChanceUpParser parser
                    && parser.GetValue(technology.Count) is var (raised, chance) && raised == grade)
                    added += chance;
            }
            Log.Info($"Workshop chane up {grade} : {added}");
            return Config.GetFloatData($"SquadModuleProbability_{grade}") + added;
        }

        /// <inheritdoc cref="PickUpSquadModules(IReadOnlyList{SquadModules}, IReadOnlyList{SquadModuleInfo},
        /// IReadOnlyList{WorkshopTechnology}, int)"/>
        public static List<SquadModules> PickUpSquadModules(
            IReadOnlyList<SquadModules> pool, IReadOnlyList<IActionActor> troops,
                IReadOnlyList<WorkshopTechnology> technologies, int count) =>
            PickUpSquadModules(pool, GetEquippedInfos(troops), technologies, count);

        /// <summary>Draws an offer without repeats: first the grade by weight, then one of its modules.</summary>
        /// <param name="pool">what the squad may take; it stays as it is</param>
        /// <param name="currentSquadModuleInfos">what the squad has</param>
        /// <param name="technologies">what the workshop has learned</param>
        /// <param name="count">how many; fewer come when the pool runs out</param>
        public static List<SquadModules> PickUpSquadModules(
            IReadOnlyList<SquadModules> pool,
            IReadOnlyList<SquadModuleInfo> currentSquadModuleInfos,
            IReadOnlyList<WorkshopTechnology> technologies,
            int count)
        {
            float[] weights =
            [
                GetProbability(GradeType.Common, technologies),
                GetProbability(GradeType.Advanced, technologies),
                GetProbability(GradeType.Superior, technologies),
            ];

            var remaining = pool.ToList();
            var picked = new List<SquadModules>();
            for (var i = 0; i < count; i++)
            {
                if (Draw(remaining, weights) is not { } module)
                    continue;

                picked.Add(module);
                remaining.RemoveAll(other => other == module || IsSameWeaponSlot(other, module));
            }
            if (picked.Count < count)
                GetFallBackSquadModules(remaining, picked, count);

            // What a squad has worked for must not depend on luck: it comes first.
            foreach (var always in GetAlwaysGettableWhenFullItems(remaining, currentSquadModuleInfos))
                picked.Insert(0, always);
            return [.. picked.Distinct().Take(count)];
        }

        /// <summary>The superior modules whose needs the squad has met.</summary>
        public static List<SquadModules> GetAlwaysGettableWhenFullItems(
            IReadOnlyList<SquadModules> candidates, IReadOnlyList<SquadModuleInfo> currentSquadModuleInfos) =>
        [
            .. candidates.Where(module =>
                module is { IsAlwaysGetWhenFull: true, Grade: GradeType.Superior }
                && currentSquadModuleInfos.All(info => info.Id != module.Id)
                && module.IsNeedMet(currentSquadModuleInfos)),
        ];

        /// <summary>Whether taking the module at that level brings a superior one into the next offers.</summary>
        public static bool IsNextAlwaysGetSuperior(
            IReadOnlyList<SquadModules> gettableItems, SquadModuleType id, int level, IReadOnlyList<IActionActor> units) =>
            IsNextAlwaysGetSuperior(gettableItems, id, level, GetEquippedInfos(units));

        /// <inheritdoc cref="IsNextAlwaysGetSuperior(IReadOnlyList{SquadModules}, SquadModuleType, int, IReadOnlyList{IActionActor})"/>
        public static bool IsNextAlwaysGetSuperior(
            IReadOnlyList<SquadModules> gettableItems, SquadModuleType id, int level,
                IReadOnlyList<SquadModuleInfo> currentSquadModuleInfos)
        {
            var taken = new SquadModuleInfo(ItemMap[id]);
            taken.SetLevel(level);
            return GetAlwaysGettableWhenFullItems(gettableItems, [.. currentSquadModuleInfos, taken])
                .Any(module => module.NeedSquadModuleDataList.Any(need => need.Type == id && need.Level <= level));
        }

        /// <summary>The next steps towards the modules that the guide leads to.</summary>
        public static bool TryGetGuidedSquadModule(
            SquadModuleGuide? guideDataSet, IReadOnlyList<SquadModuleInfo> currentSquadModuleInfos, out List<SquadModuleType> guideList)
        {
            guideList = guideDataSet == null ? [] : GetGuidedSquadModules(guideDataSet.SquadModuleGuideIdAndLevel, currentSquadModuleInfos);
            return guideList.Count > 0;
        }

        /// <summary>The next steps towards these modules at these levels.</summary>
        public static List<SquadModuleType> GetGuidedSquadModules(
            IReadOnlyDictionary<SquadModuleType, int> wanted, IReadOnlyList<SquadModuleInfo> currentSquadModuleInfos)
        {
            var next = new List<SquadModuleType>();
            foreach (var (target, level) in wanted)
            {
                if (!Has(currentSquadModuleInfos, target, level))
                    GetNextSquadModules(target, currentSquadModuleInfos, next);
            }
            return [.. next.Distinct()];
        }

        private static SquadModules? Draw(List<SquadModules> pool, float[] weights)
        {
            // A grade that has run out gives way to the next lower one, never to a higher.
            for (var grade = Math.Max(Utility.GetRandomIndexByRatio(weights), 0); grade >= 0; grade--)
            {
                var modules = pool.FindAll(module => (int)module.Grade == grade);
                if (modules.Count > 0)
                    return modules[Utility.GetRandomRange(0, modules.Count)];
            }
            Log.Warning(NothingFound);
            return null;
        }

        /// <summary>A troop has one hand for each type of weapon: two for the same hand are no choice.</summary>
        private static bool IsSameWeaponSlot(SquadModules one, SquadModules other) =>
            one.IsLinkedWeapon && other.IsLinkedWeapon && GetWeaponSlot(one) == GetWeaponSlot(other);

        private static (int TroopId, WeaponType Type) GetWeaponSlot(SquadModules module)
        {
            var weapon = Weapons.ItemMap[module.LinkedWeapon];
            return (weapon.CanEquipTroopId, weapon.Type);
        }

        /// <summary>Fills the offer with whatever is left, without regard to grades.</summary>
        private static void GetFallBackSquadModules(IReadOnlyList<SquadModules> pool, List<SquadModules> picked, int count)
        {
            Log.Warning(NothingFound);

            var weapons = pool.Where(module => module.IsLinkedWeapon).Mix().DistinctBy(GetWeaponSlot);
            var rest = pool.Where(module => !module.IsLinkedWeapon).Concat(weapons).Except(picked).Mix();
            picked.AddRange(rest.Take(count - picked.Count));
        }

        /// <summary>Goes down to the modules that can be taken now.</summary>
        private static void GetNextSquadModules(SquadModuleType module, IReadOnlyList<SquadModuleInfo> infos, List<SquadModuleType> result)
        {
            var isReady = true;
            foreach (var need in ItemMap[module].NeedSquadModuleDataList)
            {
                if (Has(infos, need.Type, need.Level))
                    continue;

                isReady = false;
                GetNextSquadModules(need.Type, infos, result);
            }
            if (isReady)
                result.Add(module);
        }

        private static bool Has(IReadOnlyList<SquadModuleInfo> infos, SquadModuleType type, int level) =>
            infos.Any(info => info.Id == type && info.Level >= level);

        private static List<SquadModuleInfo> GetEquippedInfos(IReadOnlyList<IActionActor> units) =>
            [.. units.SelectMany(unit => unit.SquadModuleSystem!.EquippedSquadModuleInfos.Values)];

        private bool IsNeedMet(IReadOnlyList<SquadModuleInfo> infos) =>
            NeedSquadModuleDataList.All(need => infos.FirstOrDefault(info => info.Id == need.Type) is { } held && held.Level >= need.Level);
    }
}
