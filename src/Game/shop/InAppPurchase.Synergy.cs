using System.Numerics;
using static Clankdown.Game.ShopData;

namespace Clankdown.Game;

/// <content>Robots that belong together, sold together.</content>
public sealed partial class InAppPurchase
{
    const float CardScale = 0.7f;
    const int CardStep = 20, CardDrop = 30;

    /// <summary>The shop sells all robots of a synergy, other screens those that the player lacks.</summary>
    void OfferSynergy(ShopItemData pack, string? title, string? message)
    {
        bool isWhole = MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.SHOP_SCREEN;
        List<eRobotCardName> robots = PassiveSkills.Instance.GetSkillInfo(Strings.ParseEnum(ePassiveSkills.None, pack.m_ItemName))?.robotList ?? [];
        synergyRobots = [.. robots.Where(robot => isWhole || Saved.GetRobotCardQuantity(robot) == 0)];
        if (synergyRobots.Count == 0)
        {
            PopUpController.Instance.Note($"{pack.m_ItemName}_text", Texts.Of("synergy_complete_msg"));
            purchaseFailed?.Invoke(pack.m_ProductID);
            return;
        }

        if (RefusePrize(pack.m_ProductID, synergyRobots))
            return;

        ShopItemData[] items = [.. synergyRobots.Select(robot => ShopData.Instance.GetItemDataFromItemName($"{robot}")).OfType<ShopItemData>()];
        if (items.Length < synergyRobots.Count)
        {
            Refuse(pack.m_ProductID, "one of its robots is not in the catalogue");
            return;
        }

        PriceStructure[] prices = PriceTogether(pack, items);
        Buttons buttons = Buttons.PayWithPoints(prices.Select(price => price.picedIn), IsShortOf(synergyGoldTotalValue));
        PopUpController.Instance.ShowSynergyBuyPopup(Offer(title, message ?? Texts.Of("synergy_buy_popup_description"), buttons, GroupPicture()), prices);
    }

    /// <summary>Each robot at its own price, then the pack's discount. A single robot costs what it always costs, and pairs have a discount of their own.</summary>
    PriceStructure[] PriceTogether(ShopItemData pack, ShopItemData[] robots)
    {
        (int gold, int digi) discount = robots.Length switch
        {
            1 => (robots[0].GoldDiscount, robots[0].DigiDiscount),
            2 => (Globals.ConvertToInt(pack.m_bIIsHighestValue.Trim()), pack.m_bExtraValue),
            _ => (pack.GoldDiscount, pack.DigiDiscount),
        };
        bool isOne = robots.Length == 1;
        int gold = isOne ? robots[0].m_PriceInCoins : robots.Sum(robot => robot.GoldPrice);
        int digi = isOne ? robots[0].m_PriceInGrindCoins : robots.Sum(robot => robot.DigiPrice);
        if (Array.Exists(robots, robot => robot.m_PriceInGrindCoins < 1))
            digi = NoPrice;                                    // one robot that is not to be had for digi points takes them off the table

        synergyGoldTotalValue = gold < 1 ? NoPrice : ShopItemData.Reduced(gold, Math.Max(0, discount.gold));
        synergyDigiTotalValue = digi < 1 ? NoPrice : ShopItemData.Reduced(digi, Math.Max(0, discount.digi));
        return PriceStructure.Of((gold, synergyGoldTotalValue), (digi, synergyDigiTotalValue));
    }

    /// <summary>The robots side by side, each a little lower and before the last.</summary>
    Node GroupPicture()
    {
        Node group = new("synergyHolder");
        int depth = PopUpController.Instance.Node.Get<Panel>()!.Depth, robots = synergyRobots.Count;
        for (int i = 0; i < robots; i++)
        {
            Node holder = new($"robotHolder_{i}", group) { Position = Place(i, robots), Scale = new(CardScale, CardScale, 1) };
            holder.Add<Panel>().Depth = depth + i + 1;
            Globals.InstantiateBasicRobotCard(synergyRobots[i], holder, eCardType.POPUP);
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
