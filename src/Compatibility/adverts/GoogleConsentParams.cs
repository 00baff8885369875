namespace Clankdown.Compatibility;

/// <summary>Which players are asked for consent to adverts.</summary>
public readonly record struct GoogleConsentParams(int PlayerAge, int MinimumAgeForConsent, bool IsConsentRequiredForNonGDPRCountries);
