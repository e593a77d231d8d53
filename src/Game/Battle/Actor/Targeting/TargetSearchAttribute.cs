using System.Reflection;

namespace Quarnel;

/// <summary>On a static method of a unit: a search of its own, or a condition for one, that the rows of its skills call by this name.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TargetSearchAttribute(string name) : Attribute
{
    public string Name => name;
}

public static partial class ActorHelper
{
    public static partial class SkillTargetSearch
    {
        private static Dictionary<string, T> WithThoseOfUnits<T>(Dictionary<string, T> common) where T : Delegate
        {
            const BindingFlags Own = BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly;
            foreach (var method in typeof(Unit).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Unit)))
                .SelectMany(static type => type.GetMethods(Own)))
            {
                if (method.GetCustomAttribute<TargetSearchAttribute>() is { } search
                    && Delegate.CreateDelegate(typeof(T), method, throwOnBindFailure: false) is T own)
                    common.Add(search.Name, own);
            }
            return common;
        }
    }
}
