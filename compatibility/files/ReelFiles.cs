/*
 * Serialises one object graph to an indented JSON file. The property names of the anonymous types
 * become the keys as they stand, so renaming one changes the format. Placements come from the
 * reels table, while delays and the lowest level come from BalanceFile.
 */
namespace Clankdown.Compatibility;

/// <summary>Where reels can be seen, as an advert mediation is configured.</summary>
static class ReelFiles
{
    static readonly string[] House = ["IRONSOURCE"];

    static readonly JsonSerializerOptions Lines = new() { WriteIndented = true };

    public static IEnumerable<MadeFile> Make()
    {
        // Placements is a lazy query that runs only when the serializer walks the graph.
        object file = new
        {
            enabledAdSdk = House,
            defaultSdkOrderForVideoRewardAds = House,
            defaultSdkOrderForInterstitialAds = House,
            sdkKeys = new { ironsourceAndroidKey = "house", rewardedAndroidAdUnitId = "reel", interstitialAndroidAdUnitId = "reel" },
            placements = Table.Rows("reels").Select(reel => new
            {
                name = reel["place"],
                rewardCurrency = reel["pays"],
                rewardQuantity = reel.Whole("amount"),
                frequencyPerDay = new { others = reel.Whole("a_day") },
            }),
            adMonetizationKeys = new
            {
                interstitialDelayOnConsecutiveLaunch = Number("ReelLaunches"),
                interstitialDelayAfterLaunchInSec = Number("ReelAfterLaunch"),
                interstitialDelayInSec = Number("ReelPause"),
                interstitialDelayOnRewardedAdsInSec = Number("ReelAfterOther"),
            },
            tierWiseAdMonetizationConfig = new { minUserXPToShowInterstitialAds = new { OTHERS = Number("ReelLevels") } },
        };
        yield return new("qn_ad_mediation_config.txt", JsonSerializer.Serialize(file, Lines) + "\n");

        // Parsing throws on anything but a whole number, such as "1.5", whereas Whole above turns
        // an unreadable field into 0.
        int Number(string name) => int.Parse(BalanceFile.Number(name));
    }
}
