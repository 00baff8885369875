namespace Clankdown.Compatibility;

/// <summary>A card that works like a support card, but comes from a pack.</summary>
public sealed class StructPackCard
{
    public ePackCardID PackCardId { get; set; } = ePackCardID.None;
    public ePackCardType PackCardType { get; set; }
    public ePackCardInfluenceType PackCardInfluenceType { get; set; }
    public float Percentage { get; set; }
    public List<eRobotCardName> RobotNameList { get; set; } = [];

    public void PrintData() { }
}
