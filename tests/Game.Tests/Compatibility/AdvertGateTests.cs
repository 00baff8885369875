using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>
/// Who may see an advert of the mediation, and when: by the configuration, with the house's own reels. The player is in Switzerland, this is the first launch.
/// </summary>
public sealed class AdvertGateTests : ShopTest
{
    const string Usual = """ "enabledAdSdk":["ironsource"],"defaultSdkOrderForVideoRewardAds":["FYBER","ironsource"],"defaultSdkOrderForInterstitialAds":["IRONSOURCE"] """;

    public AdvertGateTests()
    {
        PackagedContent.Of(Shipped).StandIn();
        QNPlayerPref.SetString("QN_PLUGINS_COUNTRY_CODE", "CH");
        ReelPauses.CountLaunch();
        QNAdMediationManager.Initialize(-1);
    }

    /// <summary>Asks for a reel that pays ("r") and for one between two scenes ("i"), and tells which of them would come.</summary>
    [Theory]
    [InlineData("", "ri")]
    [InlineData("""  "placements":null,"disabledCountryList":null,"enableAdSdkForCountry":null  """, "ri")]
    [InlineData("""  "shouldDisableAdSdksForAllCountries":true  """, "")]
    [InlineData("""  "disabledCountryList":["CH"]  """, "")]
    [InlineData("""  "disabledCountryList":["CH"],"enabledCountryList":["CH"]  """, "ri")]
    [InlineData("""  "enabledCountryList":["DE"]  """, "ri")]
    [InlineData("""  "disableAdSdkForCountry":{"IRONSOURCE":["CH"]}  """, "")]
    [InlineData("""  "disableAdSdkForCountry":{"IRONSOURCE":["CH"]},"enableAdSdkForCountry":{"IRONSOURCE":["CH"]}  """, "ri")]
    [InlineData("""  "sdkNotAllowedForChildrenList":["ironsource"]  """, "", 12)]
    [InlineData("""  "sdkNotAllowedForChildrenList":["ironsource"]  """, "ri", 13)]
    [InlineData("""  "adMonetizationKeys":{"interstitialDelayOnConsecutiveLaunch":1}  """, "r")]
    [InlineData("""  "adMonetizationKeys":{"interstitialDelayAfterLaunchInSec":60}  """, "r")]
    [InlineData("""  "adMonetizationKeys":{"interstitialDelayAfterLaunchInSec":60}  """, "ri", -1, 61)]
    [InlineData("""  "tierWiseAdMonetizationConfig":{"minDaysToShowRewardedAds":{"OTHERS":1}}  """, "i")]
    [InlineData("""  "tierWiseAdMonetizationConfig":{"minDaysToShowRewardedAds":{"OTHERS":1}}  """, "ri", -1, 86400)]
    [InlineData("""  "tierWiseAdMonetizationConfig":{"countriesTierForRewardedAds":{"TIER_3":["Switzerland"]},"minDaysToShowRewardedAds":{"TIER_3":0,"OTHERS":1}}  """, "ri")]
    [InlineData("""  "tierWiseAdMonetizationConfig":{"paidUserRangeToShowAds":{"OTHERS":{"min":0,"max":0}}}  """, "r")]
    [InlineData("""  "tierWiseAdMonetizationConfig":{"paidUserRangeToShowAds":{"OTHERS":{"min":1,"max":9}}}  """, "ri")]
    [InlineData("""  "tierWiseAdMonetizationConfig":{"minUserXPToShowInterstitialAds":{"OTHERS":1}}  """, "r")]
    public void The_configuration_opens_and_shuts_the_gates(string rules, string shown, int age = -1, int secondsLater = 0)
    {
        QNPlayerPref.SetString("QN_PLUGINS_COUNTRY_NAME", "SWITZERLAND");
        AdMediationManager.SaveCurrentAgeIntoPref(age);
        AdMediationConfig.Initialize($"{{{Usual}{(rules == "" ? "" : ",")}{rules}}}");
        Clock.Real.Advance(secondsLater);
        Assert.Equal(shown, (AdMediationManager.IsVideoAdAvailable("Anywhere") ? "r" : "")
            + (AdMediationManager.IsInterstitialAdAvailable("Anywhere") ? "i" : ""));
    }

    /// <summary>The way from a fight to the menu waits for it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_advert_between_scenes_always_answers_once(bool isOpen)
    {
        List<AdRequestInfo> answers = [];
        if (isOpen)
            AdMediationConfig.Initialize($"{{{Usual}}}");
        QNAdSupportManager.ShowInterstitialAd("Fight_End", answers.Add);
        Run(30);
        Assert.Equal((isOpen, isOpen ? 0 : 1), (ReelScreen.IsPlaying, answers.Count));
        Key(Engine.Key.Escape);
        Run(600);
        Assert.Equal((isOpen, !isOpen, false), (answers.Single().isRequestSuccessfull, answers[0].isRequestFailed, answers[0].shouldReleaseReward));
    }

    /// <summary>As it ships: not in the first evenings, not before three quarters of an hour, and once a day after a fight.</summary>
    [Fact]
    public void Reels_that_nobody_asked_for_are_rare()
    {
        const string Place = "Fight_End";
        const int Evening = 3000, Pause = 4000;
        AdMediationConfig.Initialize(PackagedContent.Of(Shipped).Text("data/" + AdMediationConfig.FileName)!);
        Clock.Real.Advance(Evening);
        Assert.False(QNAdSupportManager.IsInterstitialAvailable(Place));

        Own(eRobotCardName.khan);
        eRobotCardName.khan.Card!.CurrentLevel = 31;
        Assert.False(QNAdSupportManager.IsInterstitialAvailable(Place));
        AdMonetizationManager.SaveUserSessionCount();
        AdMonetizationManager.SaveUserSessionCount();
        Assert.True(QNAdSupportManager.IsInterstitialAvailable(Place));

        QNAdSupportManager.ShowInterstitialAd(Place, null);
        Run(600);
        Clock.Real.Advance(Pause);
        Assert.Equal((false, true), (QNAdSupportManager.IsInterstitialAvailable(Place), QNAdSupportManager.IsInterstitialAvailable(QNAdSupportManager.PLACEMENT_EXIT)));
    }

    /// <summary>Three reels a day; one that is left in the middle was not seen.</summary>
    [Fact]
    public void The_wall_pays_for_a_whole_programme_once_a_day()
    {
        const string Wall = "Free_Gold_Offerwall";
        QNOfferwall.Instance.ShowOfferwall(Wall, null);
        Run(500);
        Key(Engine.Key.Escape);
        Assert.Equal((Rich, true), (Purse.GoldPoint, QNOfferwall.IsOfferwallAvailable(Wall)));

        QNOfferwall.Instance.ShowOfferwall(Wall, null);
        Run(1300);
        int pays = AdMediationConfig.Instance!.GetPlacementInfo(Wall)!.rewardQuantity;
        Assert.Equal((Rich + pays, false), (Purse.GoldPoint, QNOfferwall.IsOfferwallAvailable(Wall)));
        Assert.False(Reels.AreOffered(Reels.GoldProgramme));        // the game counts with it
    }

    /// <summary>A game that ends at any moment has saved both or neither.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reel_and_its_reward_are_saved_together(bool isOfWall)
    {
        string? whenPaid = null;
        QNOfferwall.OnRewardRequestCallback = (_, _) => whenPaid = Saved();
        if (isOfWall)
            QNOfferwall.Instance.ShowOfferwall("Free_Gold_Offerwall", null);
        else
            QNAdSupportManager.ShowVideoRewardAd("GoldPoints", _ => whenPaid = Saved());
        Run(3 * 480);
        Assert.DoesNotContain("FREQUENCY_COUNT_FOR_DAYS", whenPaid);
        Prefs.CatchUp();
        Assert.Contains("FREQUENCY_COUNT_FOR_DAYS", Saved());

        string Saved() => File.ReadAllText(Path.Combine(Host.Folder, "settings.txt"));
    }

    /// <summary>It has left the wall's account, so nothing may refuse it.</summary>
    [Fact]
    public void All_that_was_earned_on_the_wall_is_paid()
    {
        int earned = int.Parse(GameVariables.Get("reward_gold_points_limit")!) + 1;         // more than a reel may pay
        OfferwallAccount.Add(earned);
        QNOfferwall.Instance.GetPendingReward();
        Assert.Equal((Rich + earned, 0), (Purse.GoldPoint, OfferwallAccount.Balance));
    }
}
