/*
 * Builds the pop-ups for buying and selling, and adds details to a purchase that is already shown.
 * ShowPurchasePopUp has to run before ShowRankUpDetails or ShowSkills, because both look up its
 * body and move the text it wrote into popMsg1. Each offer ends in Offer, which places the picture
 * and the buttons.
 */
namespace Clankdown.Game;

/// <content>Offers to buy and sell.</content>
public sealed partial class PopUpController
{
    internal const float CardScale = 1.22f;

    public void ShowPurchasePopUp(PopUpMessage offer, PriceStructure[] prices, float scale = CardScale)
    {
        Node body = Open("PurchasePopUp", offer.Title);
        Write(body, "popMsg1", offer.Text);
        Write(body, "popMsg2", offer.Note);
        _prices.Show(prices);
        Offer(offer, scale);
    }

    /// <summary>Offers to sell something.</summary>
    public void ShowSellPopUp(PopUpMessage message, string productId)
    {
        Node body = Open("SellPopUp", message.Title);
        Write(body, "pop5Msg1", message.Text);
        // A product that the shop does not know is shown with a value of 0.
        Write(body, "coin_value", Currency.DigiPoints(ShopData.Instance.GetItemData(productId)?.SellPrice ?? 0));
        Offer(message, CardScale);
    }

    /// <summary>Adds to the offer that is shown how a promotion would change the robot.</summary>
    public void ShowRankUpDetails(PlayerRobotCardInfo? cardInfo)
    {
        // Leaves the offer unchanged if there is no card info, if extra cards remain, or if the
        // rank is above Elite4. This also bounds the rank + 1 below.
        if (cardInfo is not { ExtraCards: <= 0, RobotRank: <= eRobotRanks.Elite4 })
            return;

        eRobotRanks next = cardInfo.RobotRank + 1;
        float power = cardInfo.CurrentAPS.Power;
        float armor = cardInfo.CurrentAPS.Armor;
        // One factor, that of the next rank, scales both values: with 1.5, power 200 becomes 300
        // and armor 100 becomes 150.
        float gain = GameCalculation.Instance.GetPromotionMulFac(next, cardInfo.RobotCardType);
        Node body = _center["PurchasePopUp"];
        body["rankup"].On = true;
        WriteRank(body["grid_param_value"], cardInfo.RobotRank, power, armor);
        WriteRank(body["grid_upgrade_value"], next, power * gain, armor * gain);

        // The offer's text moves into the rank-up part. Emptying popMsg1 keeps it from appearing
        // twice, but later calls find no text there.
        Label message = body.Find<Label>("popMsg1");
        body.Find<Label>("rankup/msg").Text = message.Text;
        message.Text = "";
    }

    /// <summary>Adds the robot's skills to the offer that is shown.</summary>
    public void ShowSkills(eRobotCardName robot)
    {
        Node body = _center["PurchasePopUp"], skills = body["skills"];
        skills.On = true;
        for (int i = 1; i <= 3; i++)
            Write(skills, $"sp{i}", Texts.Of($"{robot}_sp{i}_title"));
        Write(skills, "msg", Texts.Of($"{robot}_ability_text"));

        Label message = body.Find<Label>("popMsg1");
        // The text moves to the second line only if that is free. A note already shown there
        // stays, and the offer's text is dropped.
        if (!body["popMsg2"].On)
            Write(body, "popMsg2", message.Text);
        message.Text = "";
    }

    /// <summary>Marks the offer that is shown as a one-time deal.</summary>
    public void ShowOneTimeDealTag() => _center["one_time_tag"].On = true;

    /// <summary>Called at the end of every offer: adds its picture and its buttons.</summary>
    void Offer(PopUpMessage offer, float scale, ButtonPlacement placement = ButtonPlacement.SMALL_POPUP)
    {
        Take(offer.Picture, scale);
        ButtonSetup(offer, placement, isImagePopup: true);
    }

    static void WriteRank(Node grid, eRobotRanks rank, float power, float armor)
    {
        // The text key is the rank's name in lower case, so Elite4 reads "elite4_text".
        Write(grid, "0_rank_value", Texts.Of($"{rank}_text".ToLowerInvariant()));
        Write(grid, "1_damage_value", Whole(power));
        Write(grid, "2_health_value", Whole(armor));
    }

    /// <summary>
    /// Rounds down, so 137.9 is shown as "137".
    /// </summary>
    static string Whole(float value) => $"{(long)MathF.Floor(value)}";
}
