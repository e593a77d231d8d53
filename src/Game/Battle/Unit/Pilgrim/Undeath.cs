namespace InGame.Actor;

/// <summary>What the dead pilgrims share: they rise, make way for nobody, and rot.</summary>
internal sealed class Undeath(Unit unit)
{
    private const float _hpDecreaseInterval = 1f;

    private double _nextHpDecreaseTime;

    public async Task Rise()
    {
        var player = unit.View.ActorAnimationPlayer!;
        unit.NavPriority = 0;
        player.SetAnimationState(AnimationState.Skill_1, 1f);
        player.AnimStateLock.Lock(this);
        unit.SetPauseMainBt(true, this); // or he would slide away in his pose
        if (await Wait.Seconds(player.AnimationLengthMap[AnimationState.Skill_1], unit.CTSOnDestroy.Token).Quietly())
            return;
        unit.SetPauseMainBt(false, this);
        player.AnimStateLock.Unlock(this);
    }

    /// <summary>For every frame in which he rots.</summary>
    public void Rot()
    {
        if (Time.Now < _nextHpDecreaseTime || unit.Info.Hp <= 0f)
            return;
        _nextHpDecreaseTime = Time.Now + _hpDecreaseInterval;
        unit.AddHp(-unit.Info.EffectValues[0] / 100f * unit.Info.MaxHp);
        if (unit.Info.Hp <= 0f)
            BattleMissions.CountBeaten(unit.Self);
    }
}
