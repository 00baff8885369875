namespace Clankdown.Rules;

/// <summary>Whether a product can be bought again.</summary>
public enum eConsumableType
{
    consumable,
    nonconsumable,
}
