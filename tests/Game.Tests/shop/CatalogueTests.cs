/*
 * Goes through the catalogue, hands each item over and compares what the player gained with what
 * the item promises. Both sides are written as sorted text such as "energy 5" or "zerog 1", so one
 * comparison finds missing, surplus and wrong things. Belongings takes stock before and after,
 * while ReadPacks and RobotsOf supply the promise for packs and synergies. A second check follows
 * a reduced price from the label to the purse.
 */
namespace Clankdown.Tests;

/// <summary>Whatever the catalogue lists, as it ships: who gets it gets all of it, and nothing else.</summary>
public sealed class CatalogueTests : ShopTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Everything_that_is_sold_or_given_is_handed_over_in_full(bool isPaid)
    {
        Dictionary<string, string> packs = ReadPacks();
        List<string> wrong = [];
        int seen = 0;
        foreach (ShopData.ShopItemData item in ShopData.Instance.Items.Where(item => item is { m_iQuantity: > 0, Buff: not eBuffs.FREE_BUFF }))
        {
            string? promised = item.m_ProductCategory switch
            {
                eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD or eProductCategory.BUFF => $"{item.m_ItemName} 1",
                eProductCategory.GOLD_POINTS => $"gold {item.m_iQuantity}",
                eProductCategory.DIGI_POINTS => $"digi {item.m_iQuantity}",
                eProductCategory.ENERGY => $"energy {item.m_iQuantity}",
                eProductCategory.SYNERGY_PACK => Sorted(RobotsOf(item).Select(robot => $"{robot} 1")),
                eProductCategory.PACK_DATA => packs.GetValueOrDefault(item.m_ItemName),       // nobody knows what a crate will hold
                _ => null,
            };
            if (promised == null)
                continue;

            // Taken anew for each item, because what earlier ones gave stays with the player.
            Dictionary<string, int> before = Belongings();
            // The price of 0 keeps the payment out of the comparison; else the gold spent would
            // show up as a change.
            if (isPaid)
                Checkout.Buy(item, 0, ePurchaseType.GOLD_POINTS);
            else
                Checkout.ContentsOf(item, ePurchaseType.GOLD_POINTS).Give(eProcessType.PURCHASED);
            // Losses count too: a thing that became fewer appears with a negative number.
            string given = Sorted(Belongings().Where(thing => thing.Value != before[thing.Key]).Select(thing => $"{thing.Key} {thing.Value - before[thing.Key]}"));
            if (given != promised)
                wrong.Add($"{item.m_ItemName}: {promised} was promised, {given} came");
            seen++;
        }
        Assert.Empty(wrong);
        // Without this, a catalogue that is empty or skipped throughout would pass.
        Assert.InRange(seen, 100, int.MaxValue);
    }

    /// <summary>A lower price stands beside the usual one, and is what the button takes.</summary>
    [Fact]
    public void A_reduced_price_is_shown_and_taken()
    {
        (Item("zerog").FullDigiPrice, Item("zerog").DigiDiscount) = (7300, 10);
        // 10 percent off 7300 is 730, which leaves 6570.
        PriceStructure price = Assert.Single(PriceStructure.Of(Price.Of(Item("zerog")), ePurchaseType.DIGI_POINTS));
        Assert.Contains("7300", price.originalPrice);
        Assert.Contains("6570", price.discountPrice);
        Offer("zerog");
        Press("Right_Btn");
        Assert.Equal(Rich - 6570, Purse.DigiPoint);
    }

    static IEnumerable<eRobotCardName> RobotsOf(ShopData.ShopItemData item) =>
        Enum.TryParse(item.m_ItemName, out ePassiveSkills synergy) ? synergy.Info?.robotList ?? [] : [];

    /// <summary>
    /// One text for each pack: an EnergyCard row puts its value in as the amount, as in "energy 5",
    /// while any other row names a thing that comes once.
    /// </summary>
    static Dictionary<string, string> ReadPacks() => ContentFolder.Shipped.Table("tables/bundles.csv").Rows.GroupBy(row => row["pack"]).ToDictionary(pack => pack.Key, pack => Sorted(
        pack.Select(thing => thing["type"] == "EnergyCard" ? $"energy {thing["value"]}" : $"{thing["value"]} 1")));

    static string Sorted(IEnumerable<string> things) => string.Join(", ", things.Order(StringComparer.Ordinal));

    /// <summary>
    /// All kinds share one dictionary by name, so no robot, card or buff may be called the same as
    /// another; the later entry would replace the earlier.
    /// </summary>
    static Dictionary<string, int> Belongings()
    {
        Dictionary<string, int> all = new() { ["gold"] = Purse.GoldPoint, ["digi"] = Purse.DigiPoint, ["energy"] = Purse.EnergyUnits };
        foreach (eRobotCardName robot in Enum.GetValues<eRobotCardName>().Distinct())
            all[$"{robot}"] = robot.Copies;
        foreach (eSupportCardID card in Enum.GetValues<eSupportCardID>().Distinct())
            all[$"{card}"] = card.Copies;
        foreach (eBuffs buff in Enum.GetValues<eBuffs>().Distinct())
            all[$"{buff}"] = buff.Copies;
        return all;
    }
}
