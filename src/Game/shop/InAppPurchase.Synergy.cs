using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <content>The robots of a synergy, sold together.</content>
public sealed partial class InAppPurchase
{
    const float CardScale = 0.7f;
    const int CardStep = 20, CardDrop = 30;

    /// <summary>The shop sells all robots of a synergy, other screens those that the player lacks.</summary>
    void OfferSynergy(ShopItemData pack, string? title, string? message)
    {
        bool isWhole = MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.SHOP_SCREEN;
        List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(Strings.ParseEnum(ePassiveSkills.None, pack.m_ItemName))?.robotList ?? [];
        List<eRobotCardName> sold = [.. robots.Where(robot => isWhole || Saved.GetRobotCardQuantity(robot) == 0)];
        if (sold.Count == 0)
        {
            PopUpController.Instance.Note($"{pack.m_ItemName}_text", Texts.Of("synergy_complete_msg"));
            purchaseFailed?.Invoke(pack.m_ProductID);
            return;
        }

        if (RefusePrize(pack.m_ProductID, sold))
            return;

        List<ShopItemData> items = [.. sold.Select(robot => ShopData.Instance.GetItemDataFromItemName($"{robot}")).OfType<ShopItemData>()];
        if (items.Count < sold.Count)
        {
            Refuse(pack.m_ProductID, "one of its robots is not in the catalogue");
            return;
        }

        Current = Current! with { Price = Price.Together(pack, items), SynergyRobots = sold };
        Show(title, message ?? WorthOfGroup(sold, items), PayButtons(), GroupPicture(sold));
    }

    /// <summary>Explains which robots the player already has, what another card of them is good for, and what a single missing one would cost.</summary>
    static string WorthOfGroup(List<eRobotCardName> robots, List<ShopItemData> items)
    {
        ILookup<bool, eRobotCardName> areOwned = robots.ToLookup(robot => Saved.GetRobotCardQuantity(robot) > 0);
        string question = Texts.Of(robots.Count > 1 ? "synergy_buy_popup_description" : "add_puchase_msg");
        if (!areOwned[true].Any())
            return question;

        string worth = areOwned[true].All(IsAtTheTop) ? "ui_synergy_no_use" : "ui_synergy_owned";
        string told = $"{Texts.Say($"{worth}|{string.Join(", ", areOwned[true].Select(NameOf))}")}\n{question}";
        if (areOwned[false].Count() != 1)
            return told;

        eRobotCardName missing = areOwned[false].First();
        ShopItemData item = items.Find(item => item.m_ItemName == $"{missing}")!;
        return $"{told}\n{Texts.Say($"ui_synergy_alone|{NameOf(missing)}|{PriceOf(item)}")}";

        static string NameOf(eRobotCardName robot) => Texts.Of($"{robot}_name");
    }

    static string PriceOf(ShopItemData item) => string.Join(" / ", new[]
    {
        item.GoldPrice > 0 ? Currency.Gold(item.GoldPrice) : "",
        item.DigiPrice > 0 ? Currency.DigiPoints(item.DigiPrice) : "",
    }.Where(price => price != ""));

    /// <summary>The cards of the robots side by side, each a little lower and in front of the last.</summary>
    static Node GroupPicture(List<eRobotCardName> robots)
    {
        Node group = new("synergyHolder");
        int depth = PopUpController.Instance.Node.Own<Panel>().Depth;
        for (int i = 0; i < robots.Count; i++)
        {
            Node holder = new($"robotHolder_{i}", group) { Position = Place(i, robots.Count), Scale = new(CardScale, CardScale, 1) };
            holder.Add<Panel>().Depth = depth + i + 1;
            CardMaker.BasicRobotCard(robots[i], holder, eCardType.POPUP);
        }
        return group;
    }

    static Vector3 Place(int card, int cards) => cards switch
    {
        1 => Vector3.Zero,
        2 => new Vector3(CardStep, -CardDrop, 0) * (card == 0 ? -1 : 1),
        _ => new(CardStep * (card - 1), CardDrop * (1 - card), 0),
    };
}
