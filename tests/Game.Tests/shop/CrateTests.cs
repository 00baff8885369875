/*
 * Checks how crates are drawn, using two small tables: packs.csv says which sets a crate has and
 * how often each comes, pack_lists.csv what each list holds. The constructor writes both and
 * starts the game, and Draw turns the contents of one crate into text such as "EnergyCard
 * EnergyCard 5". Chances are checked by drawing many crates, the weights of robots directly.
 */
namespace Clankdown.Tests;

public sealed class CrateTests : GameTest
{
    const string Crates = """
        pack,set,chance_gold,chance_digi,count_1,list_1,count_2,list_2,count_3,list_3
        GACHA_PACK_1,RARE,30,0,1,robots,0,digi,0,digi
        GACHA_PACK_1,MEDIUM,30,0,1,buffs,2,energy,0,digi
        GACHA_PACK_1,COMMON,40,100,1,digi,0,buffs,0,buffs
        """;

    const string Lists = """
        list,type,value,weight
        robots,RobotCard,kawaii,40
        robots,RobotCard,hazmat,30
        robots,RobotCard,bubbles,30
        buffs,Buff,DIMINISHER,100
        energy,EnergyCard,5,100
        digi,DigiPoint,100,100
        """;

    public CrateTests()
    {
        Table("../tables/packs.csv", Crates);
        Table("../tables/pack_lists.csv", Lists);
        PlayerGameData game = Start();
        // Copies the player owns shift the weights of the robots, so each test starts with none.
        Array.Clear(game.m_robotCards);
    }

    /// <summary>How often each set comes in a thousand crates, in percent.</summary>
    [Theory]
    [InlineData(ePurchaseType.GOLD_POINTS, 31, 30, 39)]        // the number runs from 0: the first set has one chance more
    [InlineData(ePurchaseType.FREE, 31, 30, 39)]
    [InlineData(ePurchaseType.DIGI_POINTS, 1, 0, 99)]
    [InlineData(ePurchaseType.INAPP, 31, 30, 39)]
    public void The_way_of_paying_decides_how_rare_a_crate_is(ePurchaseType way, params int[] expected)
    {
        const int Crates = 10_000, Percent = Crates / 100;
        int[] sets = new int[3];
        // The first gift gives the set away: RobotCard is in the first, Buff in the second,
        // DigiPoint in the third.
        for (int i = 0; i < Crates; i++)
            sets[Draw(way)[0] switch { ['R', ..] => 0, ['B', ..] => 1, _ => 2 }]++;
        // Chances of 30, 30 and 40 split 0 to 99 into 0 to 30, 31 to 60 and 61 to 99, hence 31, 30
        // and 39. Two percent either way allows for luck.
        Assert.All(sets.Zip(expected), set => Assert.InRange(set.First / (float)Percent, set.Second - 2, set.Second + 2));
    }

    [Fact]
    public void A_crate_has_so_many_things_of_each_of_its_lists()
    {
        // Bubbles comes in about 9 of 100 crates, so 200 draws all but surely have one.
        string[][] crates = [.. Enumerable.Range(0, 200).Select(_ => Draw(ePurchaseType.GOLD_POINTS))];
        // A count of 2 means two gifts of 5, not one of 10, and a count of 0 adds nothing.
        Assert.Contains(crates, crate => crate.SequenceEqual(["Buff DIMINISHER 1", "EnergyCard EnergyCard 5", "EnergyCard EnergyCard 5"]));
        Assert.Contains(crates, crate => crate.SequenceEqual(["RobotCard bubbles 1"]));
        Assert.Contains(crates, crate => crate.SequenceEqual(["DigiPoint DigiPoint 100"]));
        Assert.Empty(GachaSystem.Instance.Draw(ePackCardID.GACHA_PACK_9, 0).m_objPackContentsList);
    }

    [Theory]
    [InlineData(0, 0, 0, 40, 30, 30)]
    [InlineData(7, 7, 7, 40, 30, 30)]
    [InlineData(0, 2, 5, 61, 24, 15)]
    [InlineData(1, 0, 0, 36, 32, 32)]
    public void Robots_that_the_player_has_several_of_come_less_often(byte first, byte second, byte third, params int[] expected)
    {
        byte[] owned = Saved.Game.m_robotCards;
        (owned[(int)eRobotCardName.kawaii], owned[(int)eRobotCardName.hazmat], owned[(int)eRobotCardName.bubbles]) = (first, second, third);
        GachaPack pack = GachaSystem.Instance.Find(ePackCardID.GACHA_PACK_1)!;
        GachaItems robots = pack.sets[0][0];
        // Each copy takes a tenth off a robot's weight, and what is freed goes to those without
        // copies: with 0, 2 and 5 the last two fall from 30 to 24 and 15, and the first rises by
        // 21 to 61. Equal numbers change nothing.
        Assert.Equal(expected, GachaSystem.Weights(pack, robots));
    }

    [Fact]
    public void A_mistake_names_its_line_and_the_rest_is_read()
    {
        ExpectedErrors.Add("content/tables/packs.csv:2: list_2: \"digits\" is not in pack_lists.csv");
        ExpectedErrors.Add("content/tables/pack_lists.csv:3: weight: \"3O\" is not a whole number");
        Table("../tables/packs.csv", Crates.Replace("robots,0,digi,", "robots,0,digits,"));
        // The weight now ends in a letter O. Only hazmat is dropped; the robots around it stay.
        Table("../tables/pack_lists.csv", Lists.Replace("hazmat,30", "hazmat,3O"));
        Assert.Equal(["kawaii", "bubbles"], GachaSystem.Instance.packs[0].sets[0][0].items.Select(item => $"{item.Gift.Robot}"));
    }

    static string[] Draw(ePurchaseType way) =>
        [.. GachaSystem.Instance.Draw(ePackCardID.GACHA_PACK_1, way).m_objPackContentsList.Select(gift => $"{gift.Kind} {gift.Thing} {gift.Amount}")];
}
