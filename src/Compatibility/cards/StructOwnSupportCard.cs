namespace Clankdown.Compatibility;

/// <summary>How many copies of a support card there are.</summary>
public sealed record StructOwnSupportCard(eSupportCardID m_eSupportCardId, int m_iNoOfCards);
