using System.Text.Json;

namespace UserData;

/// <summary>A place where records are kept, one JSON text for each kind.</summary>
public abstract class IUserDataHandler
{
    public abstract bool IsActive { get; }

    public abstract Task Initialize();

    public abstract Task<bool> Save<T>(T record) where T : BaseUserData;

    /// <summary>Null when none is kept.</summary>
    public abstract Task<T?> Load<T>() where T : BaseUserData;

    public virtual string GetPath<T>() where T : BaseUserData => typeof(T).Name;

    public string GetDataToJson<T>(T record) => SerializeHelper.ToJson(record);

    public T GetDataFromJson<T>(string json) where T : BaseUserData
        => SerializeHelper.FromJson<T>(json) ?? throw new JsonException($"The text holds no {typeof(T).Name}");
}
