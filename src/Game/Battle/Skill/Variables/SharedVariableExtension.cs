using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

public static class SharedVariableExtension
{
    /// <summary>An optional input of a task counts only as a variable of the tree; a value typed into the task is none.</summary>
    public static bool IsNone([NotNullWhen(false)] this SharedVariable? variable) => variable is not { IsBound: true };
}
