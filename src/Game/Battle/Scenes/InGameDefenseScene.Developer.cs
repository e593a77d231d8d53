/*
 * Lets a developer skip stages, hand out rewards, drop items, charge skills, win or save in the
 * middle of a battle. OnUpdate turns the keys F1 to F10 into calls of the methods above and below
 * it. Those that are public and change the battle check IsTrial again, themselves or through Give,
 * because they can be called without a key.
 */
namespace Scene;

/// <summary>Short cuts for developers. They do nothing unless a start option has opened the battle.</summary>
public partial class InGameDefenseScene
{
    private bool IsTrial => GameSystem.Scene.IsTrial;

    public void OnChangeStage(int stageNum)
    {
        if (!IsTrial)
            return;
        // The view's wave is cancelled first, and only then does the mode go to the other stage.
        View.DeplyingForWaveView.CancelWave();
        Mode.OnChangeStage(stageNum);
    }

    /// <param name="index">the troop's place in the squad</param>
    public void OnMutation(int index) => Give(new(EventRewardType.Mutation_Choice, Mode.SubUnits[index].Id));

    /// <summary>
    /// The 0 stands where OnMutation puts a troop's id: this reward is for no single troop.
    /// </summary>
    public void OnEventReward(EventRewardType type, int count, int value) => Give(new(type, 0, count, value));

    /// <summary>In the middle of the field.</summary>
    public void SpawnItem(InGameItem item)
    {
        if (IsTrial)
            Mode.Drop.SpawnFieldItem(new StageDropItemData(Table.Items.GetItem(item)!, 1, Vector3.Zero));
    }

    public void ClearMainWorld()
    {
        if (IsTrial)
            Mode.OnGameClear().Forget();
    }

    public void SaveTest()
    {
        if (!IsTrial)
            return;
        // The battle's content is saved first, then its state as still being played.
        GameSystem.UserData.DefenseModeSetting.Save(Mode);
        GameSystem.UserData.DefenseModeSetting.SaveModeState(ModeState.Playing);
    }

    /// <summary>Logs what so many mutations of a group, with so many levels in all, give the squad.</summary>
    public static void TestLabBuffs(MutationGroupType type, int count, int totalLv) =>
        Log.Info($"{type}: {Table.LabMutationBuffs.ItemMap[type].GetStatString(count, totalLv)}");

    protected override void OnUpdate()
    {
        // The keys also need a battle in play, which the public methods don't ask for. One key
        // counts per frame, the first in this order. F2 needs a troop, as it takes the one at
        // index 0; F9 takes half of the full health, so 500 of 1000.
        if (!IsTrial || !Mode.IsPlay)
            return;
        if (Input.WentDown(Key.F1))
            OnEventReward(EventRewardType.Squadmodule_Choice, 1, 0);
        else if (Input.WentDown(Key.F2) && Mode.SubUnits.Count > 0)
            OnMutation(0);
        else if (Input.WentDown(Key.F3))
            SpawnItem(InGameItem.HealingKit);
        else if (Input.WentDown(Key.F4))
            ChargeAll();
        else if (Input.WentDown(Key.F5))
            SaveTest();
        else if (Input.WentDown(Key.F6))
            OnChangeStage(Mode.CurrentStageNum + 1);
        else if (Input.WentDown(Key.F7))
            ClearMainWorld();
        else if (Input.WentDown(Key.F8))
            SpawnItem(InGameItem.VoidFactor);
        else if (Input.WentDown(Key.F9))
            Mode.MyRcr?.AddHp(Mode.MyRcr.Info.MaxHp / -2f);
        else if (Input.WentDown(Key.F10))
            Table.LabMutationBuffs.Items.ToList().ForEach(static group => TestLabBuffs(group.Id, count: 3, totalLv: 10));
    }

    private void Give(InGameRewardData.Data reward)
    {
        // Both kinds of reward pass through here, so one check covers them.
        if (IsTrial)
            Mode.Reward.OnGiveReward(reward);
    }

    /// <summary>
    /// It has no check of its own and relies on the one in OnUpdate.
    /// </summary>
    private void ChargeAll()
    {
        Mode.MyPlayerState.TwRcr?.SetTacticalPoint(float.MaxValue);
        var squad = Mode.SubUnits.Select(static troop => troop.ActorSystems.SkillSystem);
        foreach (var skill in squad.SelectMany(static skills => skills.GetSkillStatusList<ActionSkillStatus>()))
            skill.FullChargeCoolTime();
    }
}
