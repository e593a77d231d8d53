namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class ItemGacha
    {
        /// <summary>What the item can turn into now.</summary>
        public List<Items> GetItemGroup() => throw new NotImplementedException();
    }
}
