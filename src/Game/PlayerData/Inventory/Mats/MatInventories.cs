/*
 * Closes the generic mat inventory for two mat types, SolaMetallum and Voidptera. Each has a data
 * class of its own, so that their stacks and merges are held apart, and its own red dot key for
 * the forge.
 */
namespace UserData.Mat;

public sealed class InventoryMatSolaMetallumUserData : InventoryMatUserData;

public sealed class InventoryMatSolaMetallumUserDataController : InventoryMatUserDataController<InventoryMatSolaMetallumUserData>
{
    public override MatType MatType => MatType.SolaMetallum;

    protected override string RedDotKey => RedDatStringKey.MatForge_SolaMetallum;
}

public sealed class InventoryMatVoidpteraUserData : InventoryMatUserData;

public sealed class InventoryMatVoidpteraUserDataController : InventoryMatUserDataController<InventoryMatVoidpteraUserData>
{
    public override MatType MatType => MatType.Voidptera;

    protected override string RedDotKey => RedDatStringKey.MatForge_Voidptera;
}
