/*
 * Dresses the battle's views with sample data, through one Show overload per view type. Views that
 * need living units get them from Squad or Field.Spawn, which put real actors on the shared Field,
 * so the game system must already hold a Skirmish as its current mode. TroopIds, CallSigns and
 * FullNames run in parallel: the same index means the same troop. Count fills the kill point and
 * mutation counters of the screens that carry them, and ShowDamage answers hit events once the
 * defense view has registered it.
 */
using UserData;

namespace Quarnel.Gallery;

// The battle's own screens, with real troops on the stage's field.
internal static partial class ScreenSamples
{
    /// <summary>
    /// Spread over the seven entries of EnemyIds in turn, 40 gives five full rounds and five more:
    /// 23 of 5001, 6 each of 5002 and 5003, and 5 of 5004.
    /// </summary>
    private const int Enemies = 40;
    private const int ModBoxId = 1004;
    /// <summary>
    /// The order matters: Squad returns its units in it, and callers pick them by index. A sixth id
    /// would need a sixth call sign and full name too.
    /// </summary>
    private static readonly int[] TroopIds = [4005, 4001, 4003, 4002, 4007];
    /// <summary>
    /// Repeated ids weight the mix, as the spawn loop walks this list round and round. The last
    /// entry also serves as the boss for BossHeadBarView.
    /// </summary>
    private static readonly int[] EnemyIds = [5001, 5001, 5001, 5002, 5003, 5001, 5004];
    private static readonly string[] CallSigns = ["Halvard", "Okonkwo", "Mirela", "Tanaka", "Brandt"];

    /// <summary>As long as names get.</summary>
    private static string[] FullNames => [.. new[] { 38, 32, 27, 25, 23 }.Select(static id => Table.StringName.GetName("prefix_26", $"suffix_{id}", " "))];

    /// <summary>
    /// Read anew at each use, so it follows the current mode. The cast throws when that mode is of
    /// another kind.
    /// </summary>
    private static Skirmish Field => (Skirmish)GameSystem.Instance.InGameModeBase!;

    private static string RegionName => LocalizationManager.L("world1_region4");

    /// <summary>
    /// Shows the view first, then binds one squad to the troop panel and alters those same units,
    /// so the panel and the field speak of the same troops. The enemies come last.
    /// </summary>
    private static async Task Show(InGameDefenseView view)
    {
        var bus = GameSystem.Instance.InGameEvent;
        Field.HasHeadBars = true;
        // Registered before anything is spawned here, so that the first hits already bring up
        // their numbers.
        GameSystem.Instance.ActorEvent.AddListener(ShowDamage);
        await view.Show();
        await view.Object.GetInChildren<FastForwardButtonView>()!.Show();
        var squad = Squad(new WeaponInfo(Weapon.OverloadFireSystem, 0));
        await view.TroopInfoViewContainer.Show(squad);
        bus.DispatchEvent(InGameEventType.InitStage, RegionName, 3, 10);
        bus.DispatchEvent(InGameEventType.NextWave, 3, 8);
        view.InGameInfoView.SetStageTimerText(150);
        Count(view);

        // Gives the troops different conditions to show: the first has its skill charged, if it
        // has an action skill at all, the third keeps a quarter of its health, the fourth 30% of
        // its stamina, and the fifth is dead.
        squad[0].ActorSystems.SkillSystem.GetFirstSkillStatus<ActionSkillStatus>()?.FullChargeCoolTime();
        squad[2].Info.Hp *= 0.25f;
        squad[3].Info.Stamina *= 0.3f;
        squad[4].Kill();
        for (var i = 0; i < Enemies; i++)
        {
            // Squad stands at x -5.5 and -3.5, so enemies from x -1 onwards start at least 2.5
            // away from it.
            var place = new Vector3(Dice.Range(-1f, 8f), 0f, Dice.Range(-3f, 3f));
            Field.Spawn(EnemyIds[i % EnemyIds.Length], InGameModeBase.EnemyTeam, place, level: 10);
        }
    }

    private static Task Show(BurningTimeView view)
    {
        view.SetSpeed(150f);
        return view.Show();
    }

    private static Task Show(DeplyingForWaveView view)
    {
        view.Open([46, 7, 1, 0]);
        return Task.CompletedTask;
    }

    private static async Task Show(PopupInGamePause view)
    {
        await view.Show();
        // The first mutation gets all three bearers, the second the slice from index 2, which is
        // the Jammer alone. A third mutation would slice from 4, past the end, and throw; hence
        // the Take(2).
        ClassIconView.Data[] bearers = [new(TroopType.Fighter, 0), new(TroopType.Tanker, 1), new(TroopType.Jammer, 3)];
        view.ShowObtained(
            $"{RegionName} 3/10",
            Table.Mutation.Items.Take(2).Select((row, i) => new MutationIconView.Param(row.ID, bearers[(i * 2)..])),
            Table.SquadModules.Items.Where(static (_, i) => i % 17 == 0).Select(static row => new SquadModuleInfo(row)));
        Count(view);
    }

    /// <summary>Every pick brings the next three of all modules.</summary>
    private static async Task Show(PopupSquadmodSelection view)
    {
        // The first offer starts at HandGrenade. Were it missing, FindIndex would give -1 and Skip
        // would then start at the first row.
        var rows = Table.SquadModules.Items;
        var next = rows.ToList().FindIndex(static row => row.Id == SquadModuleType.HandGrenade);
        var plates = Squad().Index().ToDictionary(static it => it.Item, static it => (CallSigns[it.Index], it.Item.Info.ActorName));
        await view.Show(new PopupSquadmodSelection.Argument(ModeType.Defense, plates, Offer(), _ => Renew()));
        Count(view);
        // Runs until a result has true as its first item; any other result brings the next offer.
        while (!(await view.WaitSelectAndGetResult().Quietly()).Item1)
            Renew();

        // The rows are joined to themselves so that an offer can run over the end: with 100 rows
        // and next at 99 it holds rows 99, 0 and 1. The remainder keeps the start within the first
        // copy. An empty table would throw on the division.
        List<SquadModuleCandidate> Offer()
            => [.. rows.Concat(rows).Skip(next % rows.Count).Take(3)
                .Select(static row => new SquadModuleCandidate(row.Id, row.LevelMax / 2))];

        // Moves on before building the offer, so from 12 the next one starts at 15. The cells get
        // their new content before their appear animation plays.
        void Renew()
        {
            next += 3;
            view.Refresh(Offer());
            view.PlayAppearCellAnim();
        }
    }

    private static Task Show(PopupMutationSelection view)
    {
        var next = 0;
        var troop = Squad()[1];
        // The task is kept rather than awaited, so that Count can fill the counters without
        // waiting for it to end. The first Next() runs here and takes row 0; a refresh then takes
        // row 1.
        var shown = view.Show(new PopupMutationSelection.Argument(
            CallSigns[1], $"{troop.Info.ActorName} : lv.12", troop, Next(), popup => popup.RefreshMutation(Next())));
        Count(view);
        return shown;

        // Hands out the rows in turn and starts over after the last. A row without subtypes gives
        // a mutation with an empty list.
        Mutation Next()
        {
            var row = Table.Mutation.Items[next++ % Table.Mutation.Items.Count];
            return new Mutation { Type = row.ID, SubTypes = [.. row.SubTypes.Take(1)] };
        }
    }

    private static Task Show(PopupDialogue view)
    {
        var rows = Table.Dialogue.GetDialogue(groupId: 1121, isFirst: true)!;
        // Only rows with a positive group id get an entry, so whoever reads the dictionary must
        // expect dialogue ids that are absent.
        var rewards = rows.Where(static row => row.StageEventInfoGroupId > 0)
            .ToDictionary(static row => row.Id, static row => Table.StageEventInfo.GetBySupplyRewards(row.StageEventInfoGroupId, true, []));
        return view.Show(new PopupDialogue.Argument("quartermaster", "icon_port_quartermaster", rows, rewards));
    }

    private static void Show(PopupSelectSubUnit view) => view.Initialize(Squad(), static _ => { }, "sub_unit_choice_heal");

    private static Task Show(PopupInGameRevival view)
    {
        // Called for its effect alone: it puts the troops on the field before the popup shows.
        Squad();
        return view.Show(0);
    }

    private static Task Show(PopupGameOver view) => view.Show(new PopupGameOver.Argument(RegionName, 612f, 284));

    private static async Task Show(PopupGameComplete view)
    {
        // The property builds its array at each read, so it is read once for all troops.
        var names = FullNames;
        // The figures grow with the index so that the rows differ. The fifth argument runs from
        // 640 to 1080 and passes the fixed 1000 only for the last troop. Every id must belong to
        // an actor that has a troop type, or Value throws.
        var troops = TroopIds.Select(Table.Actors.GetActor).Select((row, i) => new SleepTroopView.Argument(
            row.Id, i % 3, 7 + i, 300 + (i * 90), 640 + (i * 110), 1000, 143 - (i * 23), names[i], new(row.TroopType!.Value, i)));
        var shown = view.Show(new PopupGameComplete.Argument(
            ModeType.Defense, LocalizationManager.L("game_clear_title"), RegionName, 754f, 0, 0, 485, 0, [.. troops]));
        Count(view);
        await shown;
    }

    private static Task Show(SleepTroopView view)
    {
        // StepUp and PlayExpTween follow at once, without waiting for the task that Show returns.
        var shown = view.Show(new SleepTroopView.Argument(4002, 2, 12, 400, 1040, 1000, 87, CallSigns[0], new(TroopType.Tanker, 1)));
        view.StepUp();
        view.PlayExpTween();
        return shown;
    }

    private static Task Show(HeadBarView view) => view.Show(Squad()[0]);

    private static Task Show(TroopHeadBarView view) => view.Show(Squad()[0]);

    private static Task Show(BossHeadBarView view) => view.Show(Field.Spawn(EnemyIds[^1], InGameModeBase.EnemyTeam, Vector3.UnitX * 4f));

    /// <summary>Somebody is taking it, or there would be no bar.</summary>
    private static Task Show(CaptureHeadBar view)
    {
        // The troop stands at x 2, one unit from the box at x 3.
        Field.Spawn(TroopIds[1], Skirmish.SquadTeam, Vector3.UnitX * 2f);
        return view.Show(Field.Spawn(ModBoxId, InGameModeBase.EnemyTeam, Vector3.UnitX * 3f));
    }

    /// <summary>Half charged. It doesn't ask for the rover itself.</summary>
    private static Task Show(TacticalWeaponGaugeView view)
    {
        // The order counts: the maximum is read from a TwRcr built on these settings, so Point can
        // be set only afterwards. A maximum of 100 gives 50.
        var settings = new TacticalWeaponSettings { DataId = Table.TacticalWeapons.Items[^1].Id };
        var player = new DefenseModePlayerState { TwRcr = new TwRcr(null!, settings) };
        settings.Point = player.TwRcr.MaxTacticalPoint / 2f;
        return view.Show(new TacticalWeaponUIView.Data(null!, player));
    }

    private static Task Show(TroopInfoView view) => view.Show(new TroopInfoView.Param(Squad()[0], null, TroopInfoView.MakeInputBridge()));

    private static Task Show(TroopInfoViewContainer view) => view.Show(Squad());

    /// <summary>
    /// Spawns five new units at each call and returns them in the order of TroopIds. Call it once
    /// and keep the list when several steps must mean the same units.
    /// </summary>
    private static List<Unit> Squad(params WeaponInfo[] weapons)
    {
        var squad = new List<Unit>();
        foreach (var (i, id) in TroopIds.Index())
        {
            // Each troop gets those of the given weapons that it can equip; with none given or
            // none fitting, the array is empty.
            var own = Array.FindAll(weapons, weapon => Table.Weapons.ItemMap[weapon.Id].CanEquipTroop(id));
            // Even indexes stand at x -5.5 and odd ones at -3.5, while z falls from 2.6 to -2.6 in
            // steps of 1.3, which makes two staggered columns.
            squad.Add((Unit)Field.Spawn(id, Skirmish.SquadTeam, new Vector3(-5.5f + (i % 2 * 2f), 0f, 2.6f - (i * 1.3f)), 8, own));
        }
        return squad;
    }

    /// <summary>The stage's field has no kill points of its own.</summary>
    private static void Count(Component screen)
    {
        // Inactive children are searched too, so the counters are found even while hidden. The
        // screen must have them.
        var counters = screen.Object.GetInChildren<InGameUpgradeInfoView>(includeInactive: true)!;
        counters.SetKillPointAmount(0.68f);
        counters.SetKillPoint(7);
        counters.SetMutationCount(3);
    }

    /// <summary>
    /// Lets through hits on actors that the container still knows and that aren't playable, so the
    /// squad's own wounds show no number. The cast drops the fraction: 41.9 becomes 41.
    /// </summary>
    private static void ShowDamage(ActorEventParam happened, object[] args)
    {
        if (happened is ActorEventBeHit { Info: var hit }
            && Field.ActionActorContainer.Get(happened.ActorId) is { Info.IsPlayable: false } enemy)
            FloatingHeadViewSpawner.SpawnFloatingDamageView(new(enemy, (int)hit.Damage, hit.IsCritical, hit.IsWPA));
    }
}
