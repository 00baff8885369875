namespace Clankdown.Rules;

/// <summary>The contents of packs that are not random.</summary>
public sealed class PackTable
{
    const string Path = "gacha_system/PreDefinePackData.txt";
    const int FieldsOfItem = 3;

    public PackTable()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows())
        {
            if (row.Count < 2 || !row.Enum(0, "pack", out ePackCardID id))
                continue;

            StructPackInfo pack = new() { packId = id };
            Packs[id] = pack;
            for (int i = 1; i + FieldsOfItem <= row.Count; i += FieldsOfItem)
                if (row.Enum(i, "category", out eProductCategory category)
                    & row.Text(i + 1, "item", out string item) & row.Int(i + 2, "quantity", out int quantity))
                    pack.m_objPackContentsList.Add(new StructPackItem { categoryName = category, itemName = item, quantity = quantity });
        }
    }

    public static PackTable Instance => App.State<PackTable>();

    public Dictionary<ePackCardID, StructPackInfo> Packs { get; } = [];

    public StructPackInfo? Find(ePackCardID pack) => Packs.GetValueOrDefault(pack);
}
