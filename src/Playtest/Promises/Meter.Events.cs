/*
 * Measures the battle by the events it sends out. After Listen, Hear sorts each event by its kind
 * and by whether it befell the squad, and passes it to the method that notes strengths, pauses,
 * distances and chances. What can be judged only when a frame is complete, namely areas, hits and
 * new states, is gathered in the collections whose names end in OfFrame. CloseFrame, called by
 * Look, then compares them and empties them. NameOf makes the names of the sources, by which most
 * of the other dictionaries are kept.
 */
using InGame.AOE;

namespace Quarnel.Playtest;

// What the battle tells of itself.
public sealed partial class Meter
{
    /// <summary>
    /// In seconds. Blows of one source with a longer pause between them belong to two spells.
    /// </summary>
    private const double LongestPauseOfASpell = 1.6;

    /// <summary>Less comes only of the wounds that the drill itself keeps open.</summary>
    private const float LeastDamage = 0.1f;

    private static readonly char[] _digits = [.. "0123456789"]; // some causes are numbered

    /// <summary>
    /// When a source last hit this victim. Without the victim, a blow at several enemies would look
    /// like quick hits.
    /// </summary>
    private readonly Dictionary<(string Source, int Victim), double> _lastHits = [];
    /// <summary>
    /// When a state began, by actor and state, until the event of its removal takes it out.
    /// </summary>
    private readonly Dictionary<(int Actor, string State), double> _states = [];
    private readonly Dictionary<string, double> _lastUses = [];
    /// <summary>
    /// First and last blow of the present spell, and the pause between its blows.
    /// </summary>
    private readonly Dictionary<string, (double First, double Last, double Pause)> _spells = [];
    /// <summary>
    /// How many attacks the actor had made when the skill was last used, by skill.
    /// </summary>
    private readonly Dictionary<string, int> _attacksBefore = [];
    /// <summary>
    /// Blows of a source since the last use of its skill; MeasureUse reads and removes them.
    /// </summary>
    private readonly Dictionary<string, int> _blows = [];
    /// <summary>
    /// May hold the same pair twice; CloseFrame counts it once.
    /// </summary>
    private readonly List<(string Source, int Victim)> _hitsOfFrame = [];

    /// <summary>By what it is called: its middle, and how wide it must be for each whom it has touched.</summary>
    private readonly Dictionary<string, (Vector3 Middle, Dictionary<int, float> Victims)> _areasOfFrame = [];

    private readonly HashSet<(int Victim, string State)> _statesOfFrame = [];
    /// <summary>
    /// States that enemies have got so far. Hits are tried for these alone.
    /// </summary>
    private readonly HashSet<string> _knownStates = [];
    /// <summary>
    /// The weakest ordinary hit of a source so far, against which the stronger ones are told.
    /// </summary>
    private readonly Dictionary<string, float> _weakest = [];

    /// <summary>By actor.</summary>
    private readonly Dictionary<int, int> _attacks = [];

    /// <summary>Blows so far of the squad's first troop and his pets, and blows on him.</summary>
    public (int Dealt, int Taken) Blows { get; private set; }

    /// <summary>Until the scene goes.</summary>
    public void Listen() => Game.ActorEvent.AddListener((happened, _) => Hear(happened));

    /// <summary>
    /// Numbers at the ends of an id are cut off, so that "shell1" and "shell2" are one source; if
    /// nothing is left, it is a "blast". The skill's id must stay in the name, because MeasureUse
    /// finds the blows of a skill by it.
    /// </summary>
    private static string NameOf(ActorHelper.BaseDamageFrom cause, IActionActor? attacker) =>
        $"{attacker?.Info.TableData.NameKey ?? "nobody"} " + cause switch
        {
            ActorHelper.SkillDamageFrom skill => $"{skill.SkillId} {skill.Id.Trim(_digits)}".TrimEnd(),
            ActorHelper.BuffDamageFrom buff => buff.BuffTypeId,
            _ => cause.Id.Trim(_digits) is { Length: > 0 } name ? name : "blast",
        };

    /// <summary>
    /// The actor is the one to whom the event belongs: for a hit that is the victim, for an attack
    /// the one who strikes. Events of actors no longer in the container are dropped.
    /// </summary>
    private void Hear(ActorEventParam happened)
    {
        if (Game.ActionActorContainer.Get(happened.ActorId) is not { } actor)
            return;
        var (name, isMine) = (actor.Info.TableData.NameKey, actor.Info.OriginTeam == Team);
        switch (happened)
        {
            // This case must stand before the one without a condition, which takes the hits on
            // everybody else.
            case ActorEventBeHit { Info: var hit } when isMine:
                // Blows on his pets aren't counted here, while those dealt by them are. Blocked
                // ones count as well.
                if (actor == Game.InGameModeBase!.SubUnits[0])
                    Blows = Blows with { Taken = Blows.Taken + 1 };
                MeasureDefence(name, actor, hit);
                break;
            case ActorEventBeHit { Info: var hit }:
                if (hit.Attacker.GetActor() is { } source && IsOfFirst(source))
                    Blows = Blows with { Dealt = Blows.Dealt + 1 };
                MeasureHit(actor, hit);
                break;
            case ActorEventAttack attack when isMine:
                MeasureBlow(NameOf(attack.DamageFrom, actor), attack.Infos);
                break;
            case ActorEventGetHeal { WasUnhurt: false } heal:
                Note($"healing of {name}", Measure.Plain, heal.HealAmount);
                Note($"healing of {name}, share of max HP", Measure.Percent, 100f * heal.HealAmount / actor.Info.MaxHp);
                Pause($"healing of {name}");
                break;
            case ActorEventGetBuff { Buff: var buff }:
                Pause($"{buff.Info.BuffTypeId} on {name}");
                // TryAdd keeps the first moment when a state is given again before it ends, so its
                // duration runs from the first gift to the removal.
                _states.TryAdd((actor.Id, buff.Info.BuffTypeId), Time.Now);
                _statesOfFrame.Add((actor.Id, buff.Info.BuffTypeId));
                // What follows concerns enemies: which states they can get, and how far from its
                // caster a state takes hold.
                if (isMine)
                    break;
                _knownStates.Add(buff.Info.BuffTypeId);
                if (Game.ActionActorContainer.Get(buff.CasterId) is { } caster)
                    NoteArea($"circle of {buff.Info.BuffTypeId} by {caster.Info.TableData.NameKey}", caster.Position, actor);
                break;
            // The condition does work of its own: it removes the start and hands it over. A
            // removal whose beginning wasn't heard is passed over.
            case ActorEventRemoveBuffType gone when _states.Remove((actor.Id, gone.BuffTypeName), out var since):
                Note($"{gone.BuffTypeName} on {(isMine ? name : "enemies")}", Measure.Seconds, (float)(Time.Now - since));
                break;
            case ActorEventBePushed push:
                Note($"{push.PushType} of {(isMine ? name : "enemies")}", Measure.Meters, push.Force);
                break;
            case ActorEventRunSkill run when isMine && Table.UnitSkills.ItemMap[run.SkillId].SkillType == SkillType.NormalSkill:
                _attacks[actor.Id] = _attacks.GetValueOrDefault(actor.Id) + 1; // some are broken off before
                break;
            case ActorEventStartSkill use when isMine:
                MeasureUse(name, actor, use);
                break;
        }
    }

    /// <summary>
    /// A pet is known by the id of its parent. The game mode must be there and have at least one
    /// unit.
    /// </summary>
    private static bool IsOfFirst(IActionActor actor) => Game.InGameModeBase!.SubUnits[0] is var first
        && (actor == first || actor.ActorSystems.FamilySystem.ParentId == first.Id);

    private void MeasureHit(IActionActor victim, HitInfo hit)
    {
        var attacker = hit.Attacker.GetActor();
        // Drops hits by other teams and those above 0 but below 0.1. A hit of exactly 0 goes on,
        // so that it still counts for areas and chances.
        if ((attacker != null && attacker.Info.OriginTeam != Team) || hit.Damage is > 0f and < LeastDamage)
            return; // fire, shells and the like have no attacker
        var source = NameOf(hit.DamageFrom, attacker);
        if (attacker != null)
            NoteArea($"circle of {source}", attacker.Position, victim);
        // A buff hurts wherever its bearer stands, so no area is looked for. For the rest, the
        // nearest area or projectile is taken as the middle.
        if (hit.DamageFrom is not ActorHelper.BuffDamageFrom && FindArea(victim.Position) is { } area)
            NoteArea($"width of {source}", area, victim);
        // A blocked hit has still touched its victim, so the areas above take it, but it tells
        // nothing of strength, reach or pauses.
        if (hit.IsBlock)
            return;
        MeasureStrength(source, hit);
        if (attacker != null)
            NotePeak($"reach of {source}", Measure.Meters, GetGap(attacker, victim));
        _hitsOfFrame.Add((source, victim.Id));

        // Hits in the same moment are no pause, and after 12 s or more the next hit begins anew:
        // hits at 3 s and 3.5 s give 0.5, one at 20 s gives nothing.
        if (_lastHits.TryGetValue((source, victim.Id), out var last) && Time.Now - last is > 0.01 and < 12 and var pause)
            Note($"time between hits of {source}", Measure.Seconds, (float)pause);
        _lastHits[(source, victim.Id)] = Time.Now;
        // Plain attacks are known by "_attack_" in the id of their skill. They follow each other
        // without end and so have no duration.
        var isPlainAttack = hit.DamageFrom is ActorHelper.SkillDamageFrom { SkillId: var skill } && skill.Contains("_attack_", StringComparison.Ordinal);
        if (!isPlainAttack)
            MeasureSpell(source);
    }

    private void MeasureStrength(string source, HitInfo hit)
    {
        // A hit that is both critical and on a weak point gets no kind: its strength would fit
        // neither row, but it counts for both chances below.
        var kind = (hit.IsCritical, hit.IsWPA) switch
        {
            (false, false) => "hits",
            (true, false) => "critical hits",
            (false, true) => "weak-point hits",
            _ => "",
        };
        if (kind != "")
        {
            Note($"{kind} of {source}", Measure.Plain, hit.Damage);
            NotePeak($"strongest {kind} of {source}", Measure.Plain, hit.Damage);
        }
        if (kind == "hits")
        {
            // The present hit is included, so the first one is its own measure. With 100 as the
            // weakest, 120 is a stronger hit and 105 isn't, since the limit is 110.
            _weakest[source] = MathF.Min(hit.Damage, _weakest.GetValueOrDefault(source, hit.Damage));
            Try($"stronger among {source}", hit.Damage > _weakest[source] * 1.1f);
        }
        Try($"critical among {source}", hit.IsCritical);
        Try($"weak point among {source}", hit.IsWPA);
    }

    /// <summary>A cloud or a laser: blows that follow each other are one.</summary>
    private void MeasureSpell(string source)
    {
        // For a new source everything begins now, with a pause of 0.
        var (first, previous, pauseBefore) = _spells.GetValueOrDefault(source, (Time.Now, Time.Now, 0.0));
        var since = Time.Now - previous;
        // The end of a spell is seen only when the same source strikes again later. Blows at 0,
        // 0.5 and 1 s and then at 5 s give 1 - 0 + 0.5 = 1.5 s.
        if (since > LongestPauseOfASpell)
        {
            Note($"duration of {source}", Measure.Seconds, (float)(previous - first + pauseBefore)); // the last blow has its time too
            (first, since) = (Time.Now, 0.0);
        }
        // Blows in the same moment, at several victims for instance, leave the known pause as it
        // is.
        _spells[source] = (first, Time.Now, since > 0.01 ? since : pauseBefore);
    }

    private void MeasureBlow(string source, IReadOnlyList<HitInfo> hits)
    {
        _blows[source] = _blows.GetValueOrDefault(source) + 1;
        Pause($"blows of {source}");
        NotePeak($"victims of one blow of {source}", Measure.Plain, hits.Count);
        // Victims who can't be found any more have no place and are left out of the widths, though
        // the count above includes them.
        var victims = hits.Select(static hit => hit.Victim.GetActor()).OfType<IActionActor>().ToList();
        foreach (var (i, one) in victims.Index())
        {
            // Takes each pair once; the gap between two bodies hit by one blow is a width that the
            // blow must have had.
            foreach (var other in victims.Skip(i + 1))
                NotePeak($"width of one blow of {source}", Measure.Meters, GetGap(one, other));
        }
    }

    private void MeasureDefence(string name, IActionActor actor, HitInfo hit)
    {
        if (hit.Attacker.GetActor() is not { } attacker)
            return;
        // Damage from his own side is what a trooper pays himself, and no occasion to block or
        // dodge.
        if (attacker.Info.OriginTeam == Team)
        {
            Note($"own damage of {name}", Measure.Plain, hit.Damage);
            return;
        }
        // Each hit is one try for all three ways, so a dodge is a success for Dodge and a failure
        // for Block and Counter.
        foreach (var way in new[] { DamageBlockType.Block, DamageBlockType.Dodge, DamageBlockType.Counter })
            Try($"{way} by {name}", hit.DamageBlockType == way);
        if (!hit.IsBlock)
            Note($"damage taken by {name}", Measure.Plain, hit.Damage);
    }

    private void MeasureUse(string name, IActionActor actor, ActorEventStartSkill use)
    {
        Pause($"{name} {use.SkillId}");
        if (use.SkillType == SkillType.AutoSkill && !IsHurried)
        {
            // The attacks since the last use: 12 now and 8 then give 4. For the first use all his
            // attacks so far count.
            Note($"attacks before {use.SkillId}", Measure.Plain,
                _attacks.GetValueOrDefault(actor.Id) - _attacksBefore.GetValueOrDefault(use.SkillId));
            _attacksBefore[use.SkillId] = _attacks.GetValueOrDefault(actor.Id);
        }
        // The names are copied first, because the loop removes entries. The blows found belong to
        // the use before this one, and their count starts again from nothing.
        foreach (var source in _blows.Keys.Where(it => it.Contains(use.SkillId, StringComparison.Ordinal)).ToList())
        {
            Note($"blows with one use of {source}", Measure.Plain, _blows[source]);
            _blows.Remove(source);
        }
        if (use.SkillType == SkillType.NormalSkill && use.Target.GetActor() is { } target)
            NotePeak($"range of {use.SkillId}", Measure.Meters, GetGap(actor, target));
    }

    /// <summary>Between their bodies.</summary>
    private static float GetGap(IActionActor one, IActionActor other) =>
        one.Position.GroundDistance(other.Position) - one.SizeRadius - other.SizeRadius;

    /// <summary>How wide a circle around that place must be to touch him.</summary>
    private static float GetCircle(Vector3 middle, IActionActor victim) =>
        2f * (middle.GroundDistance(victim.Position) - victim.SizeRadius);

    /// <summary>The middle of the area that lies nearest, or of what bursts there.</summary>
    private static Vector3? FindArea(Vector3 place) =>
        ObjectTree.Current.FindAll<PoolableGameObject>().Where(static it => it is IAOE or IProjectile)
            .MinBy(it => it.Transform.Position.GroundDistance(place))
            ?.Transform.Position;

    /// <summary>
    /// Notes the time since the same thing last happened. The first time gives nothing, and neither
    /// does a repeat within 0.01 s.
    /// </summary>
    private void Pause(string what)
    {
        if (_lastUses.TryGetValue(what, out var last) && Time.Now - last > 0.01)
            Note($"time between {what}", Measure.Seconds, (float)(Time.Now - last));
        _lastUses[what] = Time.Now;
    }

    /// <summary>
    /// The first middle of the frame stays, and CloseFrame measures from it those who were missed.
    /// A victim's width is reckoned from the middle that came with him, and his first one stands.
    /// </summary>
    private void NoteArea(string what, Vector3 middle, IActionActor victim)
    {
        if (!_areasOfFrame.TryGetValue(what, out var area))
            _areasOfFrame[what] = area = (middle, []);
        area.Victims.TryAdd(victim.Id, GetCircle(middle, victim));
    }

    /// <summary>Which hits of this frame brought which state, and whom its areas have missed.</summary>
    private void CloseFrame()
    {
        // A touched enemy shows that the area is at least so wide, a missed one that it is
        // narrower. With a radius of 0.5 m, one touched at 3.5 m gives 6 m, and one missed at 5 m
        // gives 9 m.
        foreach (var (what, (middle, victims)) in _areasOfFrame)
        {
            foreach (var width in victims.Values)
                Add(_areas, what, (width, true));
            foreach (var enemy in Game.ActionActorContainer.GetAll())
            {
                // The dead are left out, since an area that passes them over proves nothing.
                if (enemy.Info.OriginTeam != Team && !enemy.IsDie && !victims.ContainsKey(enemy.Id))
                    Add(_areas, what, (GetCircle(middle, enemy), false));
            }
        }
        _areasOfFrame.Clear();
        // Several hits of one source on one victim are a single try. A state he got in this frame
        // is credited to every source that hit him in it.
        foreach (var (source, victim) in _hitsOfFrame.Distinct())
        {
            foreach (var state in _knownStates)
                Try($"{state} by {source}", _statesOfFrame.Contains((victim, state)));
        }
        // Emptied in each call, so that a state isn't credited to a hit of a later frame.
        _hitsOfFrame.Clear();
        _statesOfFrame.Clear();
    }
}
