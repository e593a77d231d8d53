namespace InGame.Actor;

/// <summary>Makes the modules that the rows of the buff types name.</summary>
public static class BuffModuleFactory
{
    public static BuffTypeModule? CreateBuffTypeModule(BuffTypeModuleInfo info) => info.BuffType.TableData.BuffTypeModule switch
    {
        Table.BuffTypeModuleType.None => null,
        _ => throw new NotImplementedException(),
    };

    public static BuffModule? CreateBuffModule(BuffModuleInfo info) => info.Buff.Info.BuffTypeTableData.BuffModule switch
    {
        Table.BuffModuleType.None => null,
        _ => throw new NotImplementedException(),
    };
}
