namespace InGame.Actor.FieldItem;

/// <summary>Something that lies on the field until somebody picks it up.</summary>
public abstract class FieldItem : PoolableGameObject;
