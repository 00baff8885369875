namespace Clankdown.Rules;

/// <summary>The support card that a rival robot fights with.</summary>
public enum eOpponentSupportCard
{
    None = -1,
    HealthCard,
    DamageCard,
    HealthBoostCard,
    DamageBoostCard,
    MaxCards,
}
