/*
 * Base of the actors' abilities, which adds a list of numbers given at construction. With the
 * parameterless constructor that list is empty, so such an ability must not index into it.
 */
namespace InGame.Actor;

/// <summary>Something that an actor can do by nature.</summary>
public abstract class SpecialAbilityModule(SpecialAbilityModule.ModuleInfo info) : ActorModule<SpecialAbilityModule.ModuleInfo>(info)
{
    private static readonly ModuleInfo NoValues = new([]);

    protected SpecialAbilityModule() : this(NoValues)
    {
    }

    public IReadOnlyList<float> EffectValues => Info.EffectValues;

    public sealed class ModuleInfo(IReadOnlyList<float> effectValues) : IActorModuleInfo
    {
        public IReadOnlyList<float> EffectValues { get; } = effectValues;
    }
}
