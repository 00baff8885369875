namespace Clankdown.Rules;

/// <summary>Whom a support card helps.</summary>
public enum eSupportCardInfluenceType
{
    All_Robots,
    Catagery_Robots,
}
