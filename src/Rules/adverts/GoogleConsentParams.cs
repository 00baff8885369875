namespace Clankdown.Rules;

/// <summary>Who is asked for consent to adverts.</summary>
public readonly record struct GoogleConsentParams(int PlayerAge, int MinimumAgeForConsent, bool IsConsentRequiredForNonGDPRCountries)
{
}
