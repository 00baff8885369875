/*
 * Supplies files whose text is constant, so a change of content is an edit of the strings below.
 * Make passes each text whole to MadeFile, which adds no line ends to a single string, so each
 * text brings its own.
 */
namespace Clankdown.Compatibility;

/// <summary>Files about which no table of the game says anything.</summary>
static class FixedFiles
{
    /// <summary>
    /// The empty line before the closing quotes gives the text its final line end, and the
    /// indentation of those quotes is cut from each line. The text opens with a // line, which a
    /// strict JSON parser refuses.
    /// </summary>
    const string GameInfo = """
        // The game's identity. Scripts look for the addresses of servers here, too; the game itself never goes online.
        {
          "gameName": "Clankdown",
          "gameIdAndroid": "10a92b20cbb74837a25013dffc9f1daa7c1e0bd6",
          "gameIdIOS": "10a92b20cbb74837a25013dffc9f1daa7c1e0bd6",
          "gameIdAmazon": "10a92b20cbb74837a25013dffc9f1daa7c1e0bd6",
          "gameIdTizen": "10a92b20cbb74837a25013dffc9f1daa7c1e0bd6",
          "gameIdTVOS": "10a92b20cbb74837a25013dffc9f1daa7c1e0bd6",
          "platformIndependentGameId": "clankdown"
        }

        """;

    /// <summary>
    /// Two files share this text, so an edit changes both. The header names the eight fields of the
    /// Reward lines; the WATCH_VIDEO_TIER line has just two.
    /// </summary>
    const string ReelRewards = """
        # What a reel before a fight may pay to players who lost it before.
        # reward,screens,lost fights,tier,ladder,fight,type,value
        WATCH_VIDEO_TIER,Tier2
        Reward_0,prefight_screen,3,ANY_TIER,ANY_LADDER,ANY_FIGHT,Buff,DOUBLE_THREAT
        Reward_1,prefight_screen,2,ANY_TIER,ANY_LADDER,ANY_FIGHT,DamageMultiplier,1.1
        Reward_2,prefight_screen,1,ANY_TIER,ANY_LADDER,ANY_FIGHT,EnergyCard,1
        #EOF

        """;

    const string Spendings = """
        # What a purchase for real money adds to a player's spendings: product,amount. Nothing is sold for money.
        #EOF

        """;

    public static IEnumerable<MadeFile> Make() =>
    [
        new("qn_game_info.json", GameInfo),
        new("qn_ad_config_keys.txt", "{}\n"),
        new("Admonetization/AdMonetizationGrindData.txt", ReelRewards),
        new("Admonetization/AdMonetizationPaidData.txt", ReelRewards),         // for players who have paid for something
        new("UserPurchaseInfo/user_inapp_info_data.txt", Spendings),
    ];
}
