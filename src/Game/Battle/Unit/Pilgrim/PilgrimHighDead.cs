/*
 * Gives the risen pilgrim his furrow attack and his steady loss of HP. The furrow's tree calls
 * LayFurrow before the wind-up and hands that box to TearUp after it, so a target that moves in
 * between can get out of it. Undeath does the rising and the rotting.
 */
namespace InGame.Actor;

/// <summary>Quick and hard-hitting, but he rots from his first moment: who keeps out of his way outlasts him.</summary>
public sealed class PilgrimHighDead : Unit
{
    public const string FurrowSkillId = "pilgrimhighdead_furrow";

    /// <summary>The thorns break out one after the other, but faster than anybody could run.</summary>
    private const float SecondsPerThornbush = 0.04f;

    private Undeath _undeath = null!;

    public override bool CanKnockBack => false;

    /// <summary>Towards his target, as it stands now.</summary>
    public Physics2D.BoxShape LayFurrow()
    {
        var extent = this.FindSkill(FurrowSkillId)!.Extent;
        var way = (Target.Position - Position).XOZ().Normalized();
        // The length comes from the skill, not from the distance: with an extent of 10 the furrow
        // runs past a target 4 metres away.
        return Physics2D.BoxShape.Between(Position, Position + (way * extent[0]), extent[1]);
    }

    public void TearUp(Physics2D.BoxShape furrow)
    {
        // The thorns only show the blow and run on by themselves; the damage below falls on the
        // whole furrow at once.
        ShowThorns(furrow, CTSOnDestroy.Token).Forget();
        var victims = Physics2D.FindTargets(furrow, this.Enemies(Layer.Ground));
        foreach (var victim in victims)
            GameSystem.EffectService.Show("effect_hit_3", victim.MiddlePosition);
        Attack(FurrowSkillId, victims);
    }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        // Created before anything is awaited, because OnUpdate uses it without asking.
        _undeath = new Undeath(this);
        await base.OnAfterInitialize(spawnInfo);
        await _undeath.Rise();
    }

    /// <summary>
    /// Rot itself sees to it that HP is lost at most once a second.
    /// </summary>
    protected override void OnUpdate() => _undeath.Rot();

    private static async Task ShowThorns(Physics2D.BoxShape furrow, CancellationToken ended)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(furrow.Angle));
        var (radius, along) = (furrow.Size.Y / 2f, new Vector2(cos, sin));
        // One thornbush for each radius of way, measured from the near end while the origin is the
        // middle: 10 long and 2 wide gives nine, from 4 before the middle to 4 behind it.
        for (var way = radius; way < furrow.Size.X; way += radius)
        {
            SlamEffects.ShowSlam(new(furrow.Origin + (along * (way - (furrow.Size.X / 2f))), radius), "effect_slam_thorns");
            if (await Wait.Seconds(SecondsPerThornbush, ended).Quietly())
                return;
        }
    }

    /// <summary>
    /// Two templates share this class; the body's own name in lower case chooses the look.
    /// </summary>
    [Template("PilgrimHighDead")]
    [Template("BellRinger")]
    private static void Build(GameObject body) => body.Add(new PilgrimHighDead()).BuildBody(body.Name.ToLowerInvariant(), ModelLight.Enemy);
}
