using System.Reflection;

namespace InGame.Actor;

/// <summary>Whether a kind of module does anything with what comes all the time. Most don't, and need not be called.</summary>
internal readonly record struct ModuleInterests(bool Frames, bool AllActors)
{
    private static readonly Dictionary<Type, ModuleInterests> Known = [];

    public static ModuleInterests Of(IActorModule module)
    {
        var type = module.GetType();
        if (!Known.TryGetValue(type, out var interests))
            Known[type] = interests = new(Handles(type, nameof(IActorModule.Update)), Handles(type, nameof(IModuleEventLister.ActorEvent)));
        return interests;
    }

    private static bool Handles(Type type, string call) => !IsLeftToBase(type, call) || !IsLeftToBase(type, "On" + call);

    private static bool IsLeftToBase(Type type, string method) =>
        type.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            is [{ DeclaringType: { IsGenericType: true } declarer }] && declarer.GetGenericTypeDefinition() == typeof(ActorModule<>);
}
