using System.Reflection;

namespace InGame.Actor;

/// <summary>Whether a kind of actor or module does anything with what comes all the time. Most don't, and need not be called.</summary>
internal readonly record struct Interests(bool Frames, bool AllActors, bool Battle)
{
    private static readonly Dictionary<Type, Interests> Known = [];

    /// <param name="basis">the generic class whose hooks do nothing</param>
    public static Interests Of(Type type, Type basis)
    {
        if (!Known.TryGetValue(type, out var interests))
            Known[type] = interests = Find(type, basis);
        return interests;
    }

    private static Interests Find(Type type, Type basis)
    {
        return new(
            Handles(nameof(IActorModule.Update)),
            Handles(nameof(IModuleEventLister.ActorEvent)),
            Handles(nameof(IModuleEventLister.InGameEvent)));

        bool Handles(string call) => MethodsNamed("On" + call) is not [_, ..] hooks || !hooks.Concat(MethodsNamed(call)).All(IsOfBasis);

        MemberInfo[] MethodsNamed(string name) =>
            type.GetMember(name, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);

        bool IsOfBasis(MemberInfo method) => method.DeclaringType is { IsGenericType: true } it && it.GetGenericTypeDefinition() == basis;
    }
}
