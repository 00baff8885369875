/*
 * Gives reward orders as JSON to NewsFeedScreen.ProcessData and checks that an order is either
 * carried out and told about, or refused with no goods given and no text left. The constructor
 * calls OlderOrders.Allow before each case, as xUnit makes a new instance for every one.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What only other people's servers promise: random cards, crates and synergies.</summary>
public sealed class OlderOrderTests : CardTest
{
    public OlderOrderTests() => OlderOrders.Allow();

    /// <summary>
    /// Some orders differ in a single field to show what is required: a SynergyPack is refused
    /// without its card, and a Pack without its type.
    /// </summary>
    [Theory]
    [InlineData("""{"REWARD":{"rwd":"DigiPoint","qty":"100"}}""", true, "REWARD;DigiPoint;100")]
    [InlineData("""{"REWARD":{"rwd":"DigiPoint","qty":"5","status":"asleep"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"RobotCard","qty":"1","type":"gold","status":"any"}}""", true, "REWARD;RobotCard;*")]
    [InlineData("""{"REWARD":{"rwd":"RobotCard","qty":"1","type":"gold","status":"unowned"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"SupportCard","qty":"2","type":"silver","status":"any","spt":"coins"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"SupportCard","qty":"2","type":"silver","status":"any","spt":"Health"}}""", true, "REWARD;SupportCard;*_HealthCard")]
    [InlineData("""{"REWARD":{"rwd":"Buff","qty":"1","status":"unowned"}}""", true, "REWARD;Buff;*")]
    [InlineData("""{"REWARD":{"rwd":"SynergyPack","qty":"1"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"SynergyPack","qty":"1","card":"PassiveSkill_3"}}""", true, "REWARD;SynergyPack;PassiveSkill_3")]
    [InlineData("""{"REWARD":{"rwd":"Pack","qty":"1","card":"GACHA_PACK_1"}}""", false, null)]
    [InlineData("""{"REWARD":{"rwd":"Pack","qty":"1","card":"GACHA_PACK_1","type":"DIGI_POINTS"}}""", true, "REWARD;Pack;GACHA_PACK_1")]
    [InlineData("""{"REWARD":{"rwd":"Pack","qty":"2000000000","card":"GACHA_PACK_1","type":"DIGI_POINTS"}}""", true, "REWARD;Pack;GACHA_PACK_1")]
    public void A_reward_is_given_as_it_was_promised_or_not_at_all(string orders, bool isDone, string? told)
    {
        int before = Goods();
        NewsFeedScreen.ProcessData(new Dictionary<string, object?> { ["CLOSE"] = "" });       // what it tells must not stay

        Assert.Equal(isDone, NewsFeedScreen.ProcessData(QNJsonHelper.Deserialize<Dictionary<string, object?>>(orders)));
        // The star stands for a name picked at random: "REWARD;RobotCard;*" becomes
        // ^REWARD;RobotCard;.+$. A null turns into an empty pattern, so a refused order must leave
        // nothing to tell.
        Assert.Matches($"^{System.Text.RegularExpressions.Regex.Escape(told ?? "").Replace("\\*", ".+")}$", NewsFeedScreen.GetData() ?? "");
        Assert.Equal(isDone, Goods() > before);

        // Adds up points and card counts, so it does not matter which card was drawn. A count that
        // wrapped below zero in the case of two billion packs would show as a smaller sum.
        static int Goods() => Saved.Wallet.DigiPoint + Saved.Game.m_robotCards.Sum(count => count) + Saved.Game.m_supportCards.Sum(count => count) + Saved.Game.m_buffCards.Sum(count => count);
    }
}
