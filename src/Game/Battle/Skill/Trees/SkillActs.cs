using Quarnel.Engine.Trees;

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

        /// <summary>Finds the enemies in a circle of the skill's extent, around the actor or to a side of it. Fails without any.</summary>
        public Node FindInCircle(CastDirection side)
        {
            var circle = skill.Get<SharedCircleShape>("Circle");
            return new Sequence(
                new UnitNode_SetSharedCircleCastShape
                {
                    TargetType = ActorHelper.TargetType.Self,
                    CastDirectionType = side,
                    Radius = skill.Radius,
                    Shape = circle,
                },
                new UnitNode_CircleCast { Shape = circle, Layer = skill.TargetLayers, CollisionUnitIds = skill.Found });
        }
    }
}
