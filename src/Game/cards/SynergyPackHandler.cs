using static Clankdown.Rules.ShopData;

namespace Clankdown.Game;

/// <summary>A synergy with its three robots; in the shop also the price of those that the player lacks.</summary>
public sealed class SynergyPackHandler : Component
{
    public readonly Node?[] robotCardHolder = new Node?[Garage.TeamSize];
    public Node? puchase_details, buy_pack_btn, off_batch_bg, digi_details, digi_buy_pack_btn, digi_off_batch_bg;
    public Label? synergy_name, synergy_disc, against_team;
    public Label? pack_price, actual_price_value, batch_value;
    public Label? digi_price, digi_actual_price_value, digi_batch_value;

    SkillInfo _synergy = null!;
    ShopItemData? _item;

    public void SetCard(SkillInfo info, Func<eRobotCardName, RobotFace> face, eRobotCardName first, bool isForSale)
    {
        _synergy = info;
        _item = isForSale ? ShopData.Instance.GetItemDataFromItemName($"{info.skill}") : null;
        buy_pack_btn?.Name = $"0_{info.skill}";
        digi_buy_pack_btn?.Name = $"1_{info.skill}";
        List<eRobotCardName> sorted = SortRobotList([.. info.robotList], first);
        foreach ((Node? holder, eRobotCardName robot) in robotCardHolder.Zip(sorted))
            CardMaker.RobotCard(face(robot), holder);

        synergy_name?.Term = info.skill + "_text";
        synergy_disc?.Term = PassiveSkills.Instance.TermOf(info.skill);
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
        if (against_team != null)
            TeamComparison.Show(against_team, _synergy.robotList);
        IEnumerable<eRobotCardName> missing = _synergy.robotList.Where(robot => !PlayerGameData.Instance.Owns(robot));
        List<ShopItemData> sold = [.. missing.Select(robot => ShopData.Instance.GetItemDataFromItemName($"{robot}")).OfType<ShopItemData>()];
        puchase_details?.On = _item != null && sold.Count > 0;
        if (_item is not { } pack)
            return;

        Price price = Price.Together(pack, sold);
        digi_details?.On = price.Digi.Full > 0;
        new PriceTag(pack_price, actual_price_value, off_batch_bg, batch_value).Show(price.Gold, pack.GoldDiscount, Currency.PlainGold);
        new PriceTag(digi_price, digi_actual_price_value, digi_off_batch_bg, digi_batch_value).Show(price.Digi, pack.DigiDiscount, Currency.DigiPoints);
    }

    protected override void OnCreate()
    {
        for (int i = 0; i < Garage.TeamSize; i++)
            robotCardHolder[i] = Node.Search($"robot_{i}");
        synergy_name = Node.Part<Label>("synergy_name");
        synergy_disc = Node.Part<Label>("synergy_disc");
        against_team = Node.Part<Label>("against_team");
        puchase_details = Node.Search("puchase_details");
        digi_details = Node.Search("digi_details");
        buy_pack_btn = Node.Search("buy_pack_btn");
        off_batch_bg = Node.Search("off_batch_bg");
        pack_price = Node.Part<Label>("pack_price");
        actual_price_value = Node.Part<Label>("actual_price_value");
        batch_value = Node.Part<Label>("batch_value");
        digi_buy_pack_btn = Node.Search("digi_buy_pack_btn");
        digi_off_batch_bg = Node.Search("digi_off_batch_bg");
        digi_price = Node.Part<Label>("digi_price");
        digi_actual_price_value = Node.Part<Label>("digi_actual_price_value");
        digi_batch_value = Node.Part<Label>("digi_batch_value");
    }

    /// <summary>A price in one currency; a reduced one is shown beside the full one, with a badge.</summary>
    readonly record struct PriceTag(Label? Price, Label? Before, Node? Badge, Label? Discount)
    {
        public void Show((int Full, int ToPay) price, int percent, Func<long, string> inCurrency)
        {
            Price?.Text = inCurrency(price.ToPay);
            Before?.Text = inCurrency(price.Full);
            Before?.Node.On = price.ToPay < price.Full;
            Badge?.On = price.ToPay < price.Full;
            Discount?.Text = PricedCard.Discount(percent);
        }
    }
}
