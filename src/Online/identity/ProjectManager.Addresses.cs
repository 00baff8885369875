namespace Clankdown.Online;

/// <content>The addresses of the services.</content>
public sealed partial class ProjectManager
{
    public string? qnaCheckUrl { get; init; }
    public string? qnaSendUrlDefaultAndroid { get; init; }
    public string? qnaSendUrlDefaultiOS { get; init; }
    public string? pricingToolUrl { get; init; }
    public string? pricingToolUrl_v2 { get; init; }
    public string? gameVariableApiUrl { get; init; }
    public string? inboxSystemUrl { get; init; }
    public string? abPluginUrl { get; init; }
    public string? qrCodeUrlDomain { get; init; }
    public string? countryUrl { get; init; }
    public string? newsFeedPluginUrl { get; init; }
    public string? currencyUrl { get; init; }
    public string? tickerSystemUrl { get; init; }
    public string? androidProjectId { get; init; }
    public string? pushNotificationUrl { get; init; }
    public string? leaderboardUrl { get; init; }
    public string? liveEventsUrl { get; init; }
    public string? facebookAppId { get; init; }
    public string? facebookAppName { get; init; }
    public string? facebookClientToken { get; init; }
    public string? baseCDNUrlForImages { get; init; }
    public GPGSInfo? GPGSInfo { get; init; }

    /// <summary>Newer data files than those that ship with the game.</summary>
    public string? fileServiceUrl { get; init; }

    /// <summary>The day of the daily reward, the period of the exhibition, the codes of gifts, and the page that closes an account.</summary>
    public string? serverDateUrl { get; init; }
    public string? serverTimerUrl { get; init; }
    public string? redeemRewardUrl { get; init; }
    public string? deactivateAccountUrl { get; init; }

    /// <summary>The makers' web pages: news, noticeboard, small print.</summary>
    public string? siteUrl { get; init; }
    public string? forumUrl { get; init; }

    /// <summary>Where the game can be rated, and videos of it and of the makers.</summary>
    public string? storePageUrl { get; init; }
    public string? videoPageUrl { get; init; }
    public string? makersVideoPageUrl { get; init; }
}
