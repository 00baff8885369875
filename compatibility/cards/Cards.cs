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

/// <summary>The grade of a pack card.</summary>
public enum ePackCardType { silver, bronze, gold, temp }

/// <summary>Whom a pack card helps.</summary>
public enum ePackCardInfluenceType { All_Robots, Catagery_Robots }

/// <summary>How many copies of a support card there are.</summary>
public sealed record StructOwnSupportCard(eSupportCardID m_eSupportCardId, int m_iNoOfCards);

/// <summary>What a support card costs.</summary>
public sealed record StructSupoortCardBasicInfo(int cardType = 0, float price = 0, int cardName = -1);
