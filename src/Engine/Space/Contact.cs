namespace Quarnel.Engine.Space;

/// <summary>One collider met another: seen from <see cref="Own"/>.</summary>
public readonly record struct Contact(Collider Own, Collider Other)
{
    /// <summary>The object that the other collider is a part of: the nearest above it that has a body, or its own.</summary>
    public GameObject OtherObject => Other.BodyObject;
}

/// <summary>Hears the contacts of all colliders on its object and below, up to the next body.</summary>
public interface IContactReceiver
{
    void OnContactEnter(Contact contact);

    void OnContactExit(Contact contact);
}

/// <summary>Marks an object whose colliders below count as its own.</summary>
public sealed class Body : Component;
