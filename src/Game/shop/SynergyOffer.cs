/*
 * Builds the question that sells a synergy's missing robots as one purchase. Ask filters out owned
 * robots, finds the others in the catalogue, and joins their price, cards and picture into one
 * message. It returns null when there is nothing to ask.
 */
using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>The robots of a synergy, sold together.</summary>
static class SynergyOffer
{
    const float CardScale = 0.7f;
    const int CardStep = 20, CardDrop = 30;

    /// <summary>Only sells the robots that the player lacks.</summary>
    public static PopUpMessage? Ask(ShopItemData pack)
    {
        List<eRobotCardName> robots = pack.Synergy.Info?.robotList ?? [];
        List<eRobotCardName> sold = robots.FindAll(robot => !robot.IsOwned);
        // Also true if the synergy has no robot list. Failed is sent so that its listeners learn
        // that no purchase follows.
        if (sold.Count == 0)
        {
            PopUpController.Note($"{pack.m_ItemName}_text", Texts.Of("synergy_complete_msg"));
            InAppPurchase.Failed.Send(pack);
            return null;
        }

        if (InAppPurchase.RefusePrize(pack, sold))
            return null;

        IEnumerable<ShopItemData?> found = sold.Select(robot => ShopData.Find(robot));
        List<ShopItemData> items = [.. found.OfType<ShopItemData>()];
        // OfType drops robots that were not found, so a smaller count means that one is missing.
        // The pack is then refused whole, not sold in part.
        if (items.Count < sold.Count)
        {
            InAppPurchase.Refuse(pack, "one of its robots is not in the catalogue");
            return null;
        }

        string question = Texts.Of(sold.Count > 1 ? "synergy_buy_popup_description" : "add_puchase_msg");
        return InAppPurchase.Ask(new(pack, Price.Together(pack, items)) { Part = Checkout.CardsOf(sold) }, question, GroupPicture(sold));
    }

    /// <summary>The cards of the robots side by side, each a little lower and in front of the last.</summary>
    static Node GroupPicture(List<eRobotCardName> robots)
    {
        Node group = new("synergyHolder");
        // Each card gets its own panel above the pop-up's depth: at depth 10, three cards lie at
        // 11, 12 and 13.
        int depth = PopUpController.Instance.Node.Own<Panel>().Depth;
        for (int i = 0; i < robots.Count; i++)
        {
            Node holder = new($"robotHolder_{i}", group) { Position = Place(i, robots.Count), Scale = new(CardScale, CardScale, 1) };
            holder.Add<Panel>().Depth = depth + i + 1;
            CardMaker.RobotCard(RobotFace.Plain(robots[i]), holder);
        }
        return group;
    }

    /// <summary>
    /// Two cards stand at (-20, 30) and (20, -30), three at (-20, 30), (0, 0) and (20, -30). A
    /// fourth would go on to (40, -60), so larger groups are not centred.
    /// </summary>
    static Vector3 Place(int card, int cards) => cards switch
    {
        1 => Vector3.Zero,
        2 => new Vector3(CardStep, -CardDrop, 0) * (card == 0 ? -1 : 1),
        _ => new(CardStep * (card - 1), CardDrop * (1 - card), 0),
    };
}
