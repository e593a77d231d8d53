namespace InGame.Actor;

/// <summary>His skills. When to use which is for the main tree that all troops share.</summary>
public partial class AssaultJumper
{
    private const int ShotsPerSpree = 8;

    [Tree(DoubleSMGSkillId)]
    private static Node Spray(TreeVariables skill) =>
        skill.Attack(AnimationState.Skill_1, [new UnitNode_AddATKCount { AddATKCount = -1 }, .. Shots(skill)]);

    [Tree(GrenadeSkillId)]
    private static Node Lob(TreeVariables skill) => skill.Attack(
        AnimationState.Skill_2,
        new UnitNode_Do<AssaultJumper>(jumper => skill.TouchPosition.Value = jumper.Target.Position),
        new AssaultJumper_SpawnGrenade { ProjectileName = "projectile_clustergrenade", TargetPosition = skill.TouchPosition });

    /// <summary>Its target is the friend whom modules let it shield; the way goes backwards from the enemy.</summary>
    [Tree(EvasionFlightSkillId)]
    private static Node Evade(TreeVariables skill) => new Sequence(
        new UnitNode_Do<AssaultJumper>(jumper => skill.Destination.Value = jumper.FaceThreatAndFindRefuge()),
        skill.Perform(
            AnimationState.Skill_3,
            new AssaultJumper_Fly { Destination = skill.Destination, Seconds = 0.4f, Height = 0.6f },
            new AssaultJumper_EvasionFlightBuff(),
            ShowAtFeet("effect_assault_touchdown")));

    /// <summary>
    /// Counts as used before the flight out makes it ready again, and plants the flag before he leaves the ground. A click for
    /// the way back does nothing when the flag has gone meanwhile.
    /// </summary>
    [Tree(FlightAssaultSkillId)]
    private static Node Assault(TreeVariables skill) => new Sequence(
        new UnitNode_Is<AssaultJumper>(jumper => jumper.CanReturnFlightAssault || skill.Order.Value.Destination != null),
        skill.ReadOrder(),
        new UnitNode_SetRunSkillState(),
        new Selector(new AssaultJumper_ReturnFlightAssault { FlagPosition = skill.Destination }, new AssaultJumper_FlightAssault()),
        new UnitNode_Look { UsePosition = true, Position = skill.Destination },
        skill.Animate(AnimationState.Skill_4),
        skill.WaitFor(AnimationState.Skill_4, SkillSteps.AttackKey),
        new AssaultJumper_Fly { Destination = skill.Destination, Seconds = 0.6f, Height = 1.5f },
        ShowAtFeet("effect_assault_landing"),
        new Always(NodeStatus.Success, new Sequence(
            skill.FindInCircle(),
            skill.Hit("effect_hit_3", whom: skill.Found))),
        new UnitNode_Animation { AnimationState = AnimationState.Landing, ActionLength = 0.35f, IsWait = true });

    /// <summary>Right and left in turn, one at each mark of the clip.</summary>
    private static IEnumerable<Node> Shots(TreeVariables skill) => Enumerable.Range(0, ShotsPerSpree).Select(shot =>
    {
        var gun = shot % 2 == 0 ? ViewLocation.Projectile : ViewLocation.Projectile2;
        return new Sequence(
            skill.WaitFor(AnimationState.Skill_1, SkillSteps.AttackKey, shot),
            new UnitNode_Do<AssaultJumper>(jumper => Gunfire.ShowFlash(jumper, gun)),
            new Selector(
                new Sequence(
                    new AssaultJumper_IsPassMiss(),
                    new AssaultJumper_DoubleSMGSpreeAttack { CastRadius = skill.Radius, Gun = gun }),
                new UnitNode_Do<AssaultJumper>(jumper => Gunfire.ShowTracer(jumper, jumper.Target.Position + Dice.InDisc().XOY(), gun))));
    });

    private static UnitNode_Effect ShowAtFeet(string effect) =>
        new() { EffectName2 = effect, TargetType = ActorHelper.TargetType.Self, EffectLocation = ViewLocation.Bottom };

    private Vector3 FaceThreatAndFindRefuge()
    {
        var evasion = this.FindSkill(EvasionFlightSkillId)!;
        var threat = FindThreat(evasion, this)?.Position ?? this.GetPointAhead(1f);
        ActorHelper.Action.LookPosition(this, threat);

        var away = Position + ((Position - threat).XOZ().Normalized() * evasion.EffectValues[0]);
        var onField = GameSystem.InGameModeBase!.Map!.ClampPositionToFightArea(away, Map.TroopPadding);
        return NavigationHelper.GetClosestReachablePosition(onField);
    }
}
