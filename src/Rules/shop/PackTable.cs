namespace Clankdown.Rules;

/// <summary>The contents of packs that are not random, from bundles.csv.</summary>
public sealed class PackTable
{
    public PackTable()
    {
        foreach (Row row in Table.Rows("bundles"))
            if (row.Enum("pack", out ePackCardID id) & row.Enum("category", out eProductCategory category)
                & row.Text("item", out string item) & row.Int("quantity", out int quantity))
            {
                Packs.TryAdd(id, new() { packId = id });
                Packs[id].m_objPackContentsList.Add(Gift.Read(category, item, quantity));
            }
    }

    public static PackTable Instance => App.State<PackTable>();

    public Dictionary<ePackCardID, StructPackInfo> Packs { get; } = [];

    public StructPackInfo? Find(ePackCardID pack) => Packs.GetValueOrDefault(pack);
}
