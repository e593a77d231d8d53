namespace Quarnel;

/// <summary>What many skills do at the mark of their clip.</summary>
public static class SkillActs
{
    extension(TreeVariables skill)
    {
        /// <summary>Those whom <c>FindInCircle</c> has found.</summary>
        public SharedIntList Found => skill.Get<SharedIntList>("Found");

        /// <summary>Those on whom the last <c>Hit</c> has landed.</summary>
        public SharedIntList Victims => skill.Get<SharedIntList>("Victims");

        public SharedCircleShape Circle => skill.Get<SharedCircleShape>("Circle");

        private SharedHitInfoList Hits => skill.Get<SharedHitInfoList>("Hits");

        /// <summary>Hits the actor's target, or these. Fails when nothing lands; else the effect shows on each victim.</summary>
        public Node Hit(string effect, string? sound = null, SharedIntList? whom = null) => new Sequence(
            whom == null
                ? new UnitNode_Attack { TargetType = ActorHelper.TargetType.Target, HitInfoList = skill.Hits }
                : new UnitNode_Attack { TargetIds = whom, HitInfoList = skill.Hits },
            new Node_SetSharedVictimIds { HitInfoList = skill.Hits, VictimIds = skill.Victims },
            new UnitNode_Effect { EffectName2 = effect, TargetIds = skill.Victims, LookCaster = true },
            new UnitNode_PlaySound { SoundId = sound });

        /// <summary>Lets a plain shot fly at the actor's target, with a flash at the muzzle if one is named.</summary>
        public Node Shoot(string projectile, string? flash = null) => new Sequence(
            new UnitNode_SpawnProjectile { ProjectileName = projectile },
            new UnitNode_Do<IActionActor>(shooter => Gunfire.ShowFlash(shooter, effect: flash)));

        /// <summary>Finds the enemies in a circle of the skill's extent around the actor. Fails without any.</summary>
        public Node FindInCircle() => new Sequence(skill.LayCircle(CastDirection.Center), skill.SearchCircle());

        /// <summary>Fills <c>Circle</c>.</summary>
        public Node LayCircle(CastDirection side) => new UnitNode_SetSharedCircleCastShape
        {
            TargetType = ActorHelper.TargetType.Self,
            CastDirectionType = side,
            Radius = skill.Radius,
            Shape = skill.Circle,
        };

        /// <summary>Fills <c>Found</c> with the enemies in <c>Circle</c>. Fails without any.</summary>
        public Node SearchCircle() =>
            new UnitNode_CircleCast { Shape = skill.Circle, Layer = skill.TargetLayers, CollisionUnitIds = skill.Found };

        /// <summary>Strikes the ground before the actor, where its target stood when it began to reach back.</summary>
        public Node Slam(AnimationState clip) => new Sequence(
            skill.FaceTarget(),
            skill.LayCircle(CastDirection.Target),
            skill.Announced(
                new UnitNode_WindUp(() => skill.Circle.Value) { AnimationState = clip },
                new UnitNode_Do<IActionActor>(_ => SlamEffects.ShowSlam(skill.Circle.Value)),
                skill.SearchCircle(),
                skill.Hit("effect_hit_3", "enemy_hit", whom: skill.Found)));
    }
}
