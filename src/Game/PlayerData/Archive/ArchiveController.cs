namespace UserData;

/// <summary>One kind of things in the archive. Each is first found in battle, then registered for a reward.</summary>
public abstract class ArchiveController<TKey>(ArchiveUserDataController controller, GameSystem gameSystem)
{
    protected ArchiveUserDataController Controller { get; } = controller;

    protected GameSystem GameSystem { get; } = gameSystem;

    public abstract void Find(TKey id);

    /// <summary>The reward is the caller's to give.</summary>
    public abstract void Register(TKey id);

    public abstract bool IsFound(TKey id);

    public abstract bool IsRegistered(TKey id);

    public virtual bool CanRegister(TKey id) => IsFound(id) && !IsRegistered(id);

    public abstract List<TKey> GetCanRegisterIds();

    public virtual bool HasOneMoreCanRegister() => GetCanRegisterIds().Count > 0;

    public virtual Task<bool> SaveToLocal() => Controller.SaveToLocal();
}
