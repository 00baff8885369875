using System.ComponentModel;

namespace Clankdown.Compatibility;

/// <summary>Networks of adverts, with the number that a list of consents gives them.</summary>
public enum ADSDKGDPRIdentifier
{
    None,
    [Description("2878")] Ironsource,
}
