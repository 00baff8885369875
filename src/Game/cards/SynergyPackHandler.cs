using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>A synergy with its three robots; in the shop also the price of those that the player lacks.</summary>
public sealed class SynergyPackHandler : Component
{
    public Node[] robotCardHolder => field ??= [.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(place => Node[$"robot_{place}"])];
    public Label synergy_name => Node.Find<Label>("synergy_name");
    public Label synergy_disc => Node.Find<Label>("synergy_disc");
    public Label against_team => Node.Find<Label>("against_team");
    public Node puchase_details => Node["puchase_details"];

    // below it, because the robots' cards have parts of the same names
    public Node buy_pack_btn => field ??= puchase_details["buy_pack_btn"];      // found once: both buttons get other names
    public Label pack_price => puchase_details.Find<Label>("pack_price");
    public Label actual_price_value => puchase_details.Find<Label>("actual_price_value");
    public Label batch_value => puchase_details.Find<Label>("batch_value");
    public Node digi_details => puchase_details["digi_details"];
    public Node digi_buy_pack_btn => field ??= puchase_details["digi_buy_pack_btn"];
    public Label digi_price => puchase_details.Find<Label>("digi_price");
    public Label digi_actual_price_value => puchase_details.Find<Label>("digi_actual_price_value");
    public Label digi_batch_value => puchase_details.Find<Label>("digi_batch_value");

    SkillInfo _synergy = null!;
    ShopItemData? _item;

    public void SetCard(SkillInfo info, Func<eRobotCardName, RobotFace> face, eRobotCardName first, bool isForSale)
    {
        _synergy = info;
        _item = isForSale ? ShopData.Find(info.skill) : null;
        buy_pack_btn.Name = $"0_{info.skill}";
        digi_buy_pack_btn.Name = $"1_{info.skill}";
        List<eRobotCardName> sorted = SortRobotList([.. info.robotList], first);
        foreach ((Node holder, eRobotCardName robot) in robotCardHolder.Zip(sorted))
            CardMaker.RobotCard(face(robot), holder);

        synergy_name.Term = info.skill + "_text";
        synergy_disc.Term = info.skill.Term;
        ShowOffer();
    }

    /// <summary>Called in the shop whenever the player may have got some of the robots.</summary>
    public void Refresh()
    {
        foreach (RobotCardHandler card in Node.All<RobotCardHandler>())
            card.SetCard(RobotFace.Partner(card.RobotName));
        ShowOffer();
    }

    /// <summary>Swaps the reference robot with the first.</summary>
    public static List<eRobotCardName> SortRobotList(List<eRobotCardName> list, eRobotCardName referenceRobot)
    {
        int place = list.IndexOf(referenceRobot);
        if (place > 0)
            (list[0], list[place]) = (list[place], list[0]);
        return list;
    }

    /// <summary>Shows what the robots would do for the team, and what the missing ones cost.</summary>
    void ShowOffer()
    {
        TeamComparison.Show(against_team, _synergy.robotList);
        IEnumerable<eRobotCardName> missing = _synergy.robotList.Where(robot => !robot.IsOwned);
        List<ShopItemData> sold = [.. missing.Select(robot => ShopData.Find(robot)).OfType<ShopItemData>()];
        puchase_details.On = _item != null && sold.Count > 0;
        if (_item is not { } pack)
            return;

        Price price = Price.Together(pack, sold);
        digi_details.On = price.Digi.Full > 0;
        Show(price.Gold, pack.GoldDiscount, Currency.PlainGold, pack_price, actual_price_value, batch_value);
        Show(price.Digi, pack.DigiDiscount, Currency.DigiPoints, digi_price, digi_actual_price_value, digi_batch_value);
    }

    /// <summary>Shows the price in one currency; a reduced one beside the full one.</summary>
    static void Show((int Full, int ToPay) price, int percent, Func<long, string> inCurrency, Label now, Label before, Label discount)
    {
        bool isReduced = price.ToPay < price.Full;
        now.Text = inCurrency(price.ToPay);
        before.Text = inCurrency(price.Full);
        before.Node.On = isReduced;
        discount.ShowDiscount(isReduced ? percent : 0);
    }
}
