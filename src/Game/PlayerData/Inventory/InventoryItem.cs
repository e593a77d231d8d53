namespace UserData;

public class InventoryItem;
