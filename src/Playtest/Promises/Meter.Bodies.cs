/*
 * Reads the fighters once in each frame and finds out what happened by comparing them with the
 * frame before. Look first settles what the events have gathered, then goes through the living
 * actors: shield, walk and moods for everybody, and stocks, cooldowns and gauges for the squad
 * alone. The dictionaries hold the last values by actor or by name, so a method must store the new
 * value even when it has nothing to note. Enemies share one name in the notes but are remembered
 * one by one.
 */
namespace Quarnel.Playtest;

// What can be seen of the fighters from frame to frame.
public sealed partial class Meter
{
    /// <summary>
    /// The shortest stretch of walking from which a speed is reckoned.
    /// </summary>
    private const float SecondsOfAWalk = 0.4f;

    /// <summary>
    /// Shield of the last frame by actor. A loss is stored too, so that a later gain is measured
    /// from the lower value.
    /// </summary>
    private readonly Dictionary<int, float> _shields = [];
    /// <summary>
    /// Where and when the present stretch began, by actor; there is no entry while he doesn't move.
    /// </summary>
    private readonly Dictionary<int, (Vector3 From, double Since)> _walks = [];
    /// <summary>
    /// When a skill was first seen cooling down, by the name of the note.
    /// </summary>
    private readonly Dictionary<string, double> _coolingSince = [];
    /// <summary>
    /// Keys of the skills whose cooldown has been noted once; HasTimed answers from it.
    /// </summary>
    private readonly HashSet<string> _timed = [];

    /// <summary>What was in them a frame ago, by actor and skill.</summary>
    private readonly Dictionary<(int Actor, string Skill), float> _gauges = [];
    /// <summary>
    /// Rounds, stamina and state a frame ago, by actor. All three are needed together to tell an
    /// instant reload from one with a gesture.
    /// </summary>
    private readonly Dictionary<int, (float Rounds, float Stamina, ActorStateType State)> _stocks = [];
    /// <summary>
    /// When the last reload began, by actor. A new one overwrites the start of one that was broken
    /// off.
    /// </summary>
    private readonly Dictionary<int, double> _reloadingSince = [];

    /// <summary>The drill charges automatic skills, so that how long that takes tells nothing.</summary>
    public bool IsHurried { get; set; }

    /// <summary>Once in each frame.</summary>
    public void Look()
    {
        // Comes before the look at the time, so that hits and states are settled even in a frame
        // in which no time passes. Otherwise they would be mixed with those of a later frame.
        CloseFrame();
        if (Time.Delta <= 0f)
            return;
        foreach (var actor in Game.ActionActorContainer.GetAll())
        {
            if (actor.IsDie)
                continue;
            var isMine = actor.Info.OriginTeam == Team;
            // All enemies are noted under one name, whatever their kind.
            var name = isMine ? actor.Info.TableData.NameKey : "enemies";
            MeasureShield(name, actor);
            MeasureWalk(name, actor);
            MeasureMoods(name, actor);
            if (!isMine)
                continue;
            NotePeak($"HP of {name}", Measure.Plain, actor.Info.Hp);
            NotePeak($"stamina of {name}", Measure.Plain, actor.Info.Stamina);
            NotePeak($"rounds of {name}", Measure.Plain, actor.Info.ATKCount);
            MeasureStocks(name, actor);
            foreach (var skill in actor.ActorSystems.SkillSystem.GetSkillStatusList())
            {
                // Action skills are timed by their cooldown. An automatic skill is watched by its
                // gauge, unless something overrides that gauge.
                if (skill.Data.SkillType == SkillType.ActionSkill)
                    TimeCooldown($"cooldown of {name} {skill.Key}", skill);
                else if (skill is AutoSkillStatus { OverrideGearGauge: null } auto)
                    WatchGauge(name, actor, auto);
            }
        }
        // Counts whoever lives and has this origin team, not just the troopers.
        NotePeak("everybody on the squad's side", Measure.Plain,
            Game.ActionActorContainer.GetAll().Count(static it => it.Info.OriginTeam == Team && !it.IsDie));
    }

    private void MeasureShield(string name, IActionActor actor)
    {
        // An actor seen for the first time had 0 before, so a shield he already bears counts as
        // gained.
        var (before, shield) = (_shields.GetValueOrDefault(actor.Id), InGameStatCalculator.GetShield(actor));
        _shields[actor.Id] = shield;
        // Growth of half a point or less is passed over. From 100 to 150 with 1000 max HP, 50 and
        // 5% are noted.
        if (shield <= before + 0.5f)
            return;
        Note($"shield of {name}", Measure.Plain, shield - before);
        Note($"shield of {name}, share of max HP", Measure.Percent, 100f * (shield - before) / actor.Info.MaxHp);
    }

    /// <summary>Over some steps: one alone may be a stumble.</summary>
    private void MeasureWalk(string name, IActionActor actor)
    {
        // Any other state ends the stretch, and what was walked of it is dropped, so that standing
        // doesn't lower the speed.
        if (actor.State.CurrentState != ActorStateType.Move)
        {
            _walks.Remove(actor.Id);
            return;
        }
        // At the first step the start is here and now, which makes the time passed 0 and notes
        // nothing yet.
        var (from, since) = _walks.GetValueOrDefault(actor.Id, (actor.Position, Time.Now));
        if (Time.Now - since >= SecondsOfAWalk)
        {
            // The straight way from the start divided by the time: 2 m in 0.5 s gives 4. The next
            // stretch begins at this spot.
            Note($"speed of {name}", Measure.Plain, MathF.Round((float)(actor.Position.GroundDistance(from) / (Time.Now - since)), 2));
            (from, since) = (actor.Position, Time.Now);
        }
        _walks[actor.Id] = (from, since);
    }

    /// <summary>An attack charges it by one, or by two.</summary>
    private void WatchGauge(string name, IActionActor actor, AutoSkillStatus skill)
    {
        var gained = skill.CurrentGearGauge - _gauges.GetValueOrDefault((actor.Id, skill.Key));
        // Stored while hurried as well, or the first gain afterwards would be reckoned from an old
        // value.
        _gauges[(actor.Id, skill.Key)] = skill.CurrentGearGauge;
        // Just a gain of exactly 1 or 2 counts as a try. An emptied gauge gives a negative number
        // and is left out, like any other jump.
        if (gained is 1f or 2f && !IsHurried)
            Try($"double charge by {name}", gained == 2f);
    }

    /// <summary>A full magazine after an empty one: at once, or after the gesture. And stamina that comes back with a jump.</summary>
    private void MeasureStocks(string name, IActionActor actor)
    {
        var now = (Rounds: actor.Info.ATKCount, actor.Info.Stamina, State: actor.State.CurrentState);
        // At first sight the last values are the present ones, so that no change is seen.
        var last = _stocks.GetValueOrDefault(actor.Id, now);
        _stocks[actor.Id] = now;
        // Going into the reload state is a try that failed, and starts the clock. Rounds that come
        // back from 0 without that state are one that succeeded.
        if (now.State == ActorStateType.Reload && last.State != ActorStateType.Reload)
        {
            Try($"instant reload by {name}", false);
            _reloadingSince[actor.Id] = Time.Now;
        }
        else if (last is { Rounds: 0f, State: not ActorStateType.Reload } && now.Rounds > 0f)
            Try($"instant reload by {name}", true);
        // Removing the start makes sure that one reload is timed once, though the rounds may grow
        // again later.
        if (now.Rounds > last.Rounds && _reloadingSince.Remove(actor.Id, out var since)) // others have been broken off
            Note($"reload of {name}", Measure.Seconds, (float)(Time.Now - since));
        // Stamina must rise by more than a tenth of its maximum within a frame, which leaves out
        // slow recovery. The level reached is noted: from 20 to 60 of 100 gives 60%.
        if (now.Stamina > last.Stamina + (actor.Info.MaxStamina * 0.1f))
            Note($"restored stamina of {name}", Measure.Percent, 100f * now.Stamina / actor.Info.MaxStamina);
    }

    /// <summary>How long it cools down: then it may be hurried.</summary>
    public bool HasTimed(string skill) => _timed.Contains(skill);

    /// <summary>
    /// Called in each frame in which time passes. It takes the time on the battle's clock from the
    /// first frame seen cooling to the first seen ready, and notes it once for a skill.
    /// </summary>
    private void TimeCooldown(string name, ISkillStatus skill)
    {
        if (skill.IsLockCoolTime || skill.SkillUseCount == 0)
            _coolingSince.Remove(name); // it is still at work, or came half charged
        else if (skill.ElapsedTimeFromUseSkill < skill.MaxCoolTime)
            _coolingSince.TryAdd(name, Time.Now);
        else if (_coolingSince.Remove(name, out var since) && _timed.Add(skill.Key))
            Note(name, Measure.Seconds, (float)(Time.Now - since));
    }
}
