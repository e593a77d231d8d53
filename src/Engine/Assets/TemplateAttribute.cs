namespace Quarnel.Engine;

/// <summary>
/// Makes an object available by address. On a component's class: <see cref="Component.Build"/> fills the object, and the
/// address is the class name unless one is given. On a static method that takes a <see cref="GameObject"/>: the method
/// fills it, and the address must be given. One class or method may serve several addresses.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method, AllowMultiple = true, Inherited = false)]
public sealed class TemplateAttribute(string? address = null) : Attribute
{
    public string? Address { get; } = address;

    /// <summary>For methods: the object belongs to the interface.</summary>
    public bool IsElement { get; init; }
}

/// <summary>Objects with this component belong to the interface and have a rectangle.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ElementAttribute : Attribute;
