namespace Clankdown.Compatibility;

/// <summary>Whom a pack card helps.</summary>
public enum ePackCardInfluenceType
{
    All_Robots,
    Catagery_Robots,
}
