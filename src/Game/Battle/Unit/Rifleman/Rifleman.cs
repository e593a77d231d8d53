using InGame.Actor.FieldItem;
using InGame.AOE;

namespace InGame.Actor;

/// <summary>
/// The steady one: a rifle, a sidearm that fires by itself (grenades or a shield zone) and a special weapon on command
/// (a spree or a gravity shell). What he sends out is made here and not in his trees, because modules, shots and areas
/// send out the same things.
/// </summary>
public sealed partial class Rifleman : Unit
{
    public const string RifleShotSkillId = "rifleman_attack_rifleshot";
    public const string GrenadeSkillId = "rifleman_auto_grenade";
    public const string ShieldGeneratorSkillId = "rifleman_auto_shieldgenerator";
    public const string BulletSpreeSkillId = "rifleman_action_bulletspree";
    public const string GravityGrenadeSkillId = "rifleman_action_gravitygrenade";

    /// <summary>The rounds of a spree without any module.</summary>
    public const int RifleShotAllBulletCount = 30;

    public void SpawnAreaShield()
    {
        if (this.FindSkill(ShieldGeneratorSkillId) is not { } skill)
            return;

        var (decreasePercentPerSec, distanceAhead) = (skill.EffectValues[0], skill.EffectValues[1]);
        var zone = new AOE_AreaShield.AOEInfo(
            Id, this.Allies(skill.Data.TargetLayers), decreasePercentPerSec, radius: skill.Extent[0] / 2f, AreaFactory.StageToken);
        AreaFactory.Spawn("aoe_areashield", this.GetPointAhead(distanceAhead), zone);
    }

    protected override async Task OnBeforeInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnBeforeInitialize(spawnInfo);
        CoolBarrel();
    }

    protected override void OnDie()
    {
        base.OnDie();
        CoolBarrel();
    }

    protected override void SpawnMagazine(ViewLocation viewLocation)
    {
        if (!this.Has(SquadModuleType.Fireworks))
        {
            base.SpawnMagazine(viewLocation);
            return;
        }
        var position = View.GetRoot(viewLocation).Position;
        PoolService.SpawnGameObject<FieldItemMagazineFireWork>("field_item_magazinefirework", position)!.Initialize(this);
        GameSystem.EffectService.Show("effect_reload", position);
    }
}
