namespace Clankdown.Rules;

/// <summary>What is in a pack.</summary>
public sealed class StructPackInfo
{
    public ePackCardID packId = ePackCardID.None;
    public List<StructPackItem> m_objPackContentsList = [];

    public override string ToString() => $"packId {packId} \n{string.Concat(m_objPackContentsList)}";
}
