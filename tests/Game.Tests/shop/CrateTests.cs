namespace Clankdown.Tests;

public sealed class CrateTests : GameTest
{
    const string Crate = """
        #Global_Starts
        1
        2
        #Global_Ends
        #Pack_Starts
        # a word about it
        GACHA_PACK_1
        gold,30,30,40
        digi,0,0,100
        inapp,100,0,0
        10,20,30,50
        #Rare_Starts
        ROBOT_CARD,1
        kawaii,1,40$hazmat,1,30$bubbles,2,30
        GOLD_POINTS,0
        #Rare_Ends
        #Medium_Starts
        BUFF,1
        DIMINISHER,3,100
        ENERGY,2
        some,5,100
        #Medium_Ends
        #Common_Starts
        DIGI_POINTS,1
        few,100,100
        SUPPORT_CARD,0
        #Common_Ends
        #Pack_Ends
        #EOF
        """;

    public CrateTests()
    {
        Table("gacha_system/gacha_packs.txt", Crate.ReplaceLineEndings("\n"));
        PlayerGameData game = Start();
        Array.Clear(game.m_robotCards);
    }

    /// <summary>How often each set comes in a thousand crates, in percent.</summary>
    [Theory]
    [InlineData(ePurchaseType.GOLD_POINTS, 31, 30, 39)]        // the number runs from 0: the first set has one chance more
    [InlineData(ePurchaseType.FREE, 31, 30, 39)]
    [InlineData(ePurchaseType.DIGI_POINTS, 1, 0, 99)]
    [InlineData(ePurchaseType.INAPP, 100, 0, 0)]
    public void The_way_of_paying_decides_how_rare_a_crate_is(ePurchaseType way, params int[] expected)
    {
        const int Crates = 10_000, Percent = Crates / 100;
        int[] sets = new int[3];
        for (int i = 0; i < Crates; i++)
            sets[Draw(way)[0] switch { ['R', ..] => 0, ['B', ..] => 1, _ => 2 }]++;
        Assert.All(sets.Zip(expected), set => Assert.InRange(set.First / (float)Percent, set.Second - 2, set.Second + 2));
    }

    [Fact]
    public void Cards_come_one_by_one_and_points_in_a_heap()
    {
        string[][] crates = [.. Enumerable.Range(0, 200).Select(_ => Draw(ePurchaseType.GOLD_POINTS))];
        Assert.Contains(crates, crate => crate.SequenceEqual(["BUFF DIMINISHER 1",
            "BUFF DIMINISHER 1", "BUFF DIMINISHER 1", "ENERGY some 5", "ENERGY some 5"]));
        Assert.Contains(crates, crate => crate.SequenceEqual(["ROBOT_CARD bubbles 2", "ROBOT_CARD bubbles 2"]));
        Assert.Contains(crates, crate => crate.SequenceEqual(["DIGI_POINTS few 100"]));
        Assert.Empty(GachaSystem.Instance.GetGachaItems((int)ePackCardID.GACHA_PACK_9, 0).m_objPackContentsList);
    }

    [Theory]
    [InlineData(0, 0, 0, 40, 30, 30)]
    [InlineData(7, 7, 7, 40, 30, 30)]
    [InlineData(0, 2, 5, 61, 24, 15)]
    [InlineData(1, 0, 0, 36, 32, 32)]
    public void Robots_that_the_player_has_several_of_come_less_often(byte first, byte second, byte third, params int[] expected)
    {
        byte[] owned = PlayerGameData.Instance.m_robotCards;
        (owned[(int)eRobotCardName.kawaii], owned[(int)eRobotCardName.hazmat], owned[(int)eRobotCardName.bubbles]) = (first, second, third);
        GachaPack pack = GachaSystem.Instance.GetPackData((int)ePackCardID.GACHA_PACK_1)!;
        GachaItems robots = pack.sets[0].items[0];
        Assert.Equal(expected, GachaSystem.Weights(pack, robots));
    }

    [Fact]
    public void A_file_that_breaks_off_has_no_half_crates()
    {
        string[] lines = Crate.ReplaceLineEndings("\n").Split('\n');
        ExpectedErrors.Add("gacha_system/gacha_packs.txt:");
        for (int length = 0; length < lines.Length - 2; length++)
        {
            Table("gacha_system/gacha_packs.txt", string.Join('\n', lines[..length]));
            GachaSystem.Instance.ReadDataFile();
            Assert.Empty(GachaSystem.Instance.packs);
        }
    }

    static string[] Draw(ePurchaseType way) =>
        [.. GachaSystem.Instance.GetGachaItems((int)ePackCardID.GACHA_PACK_1,
            (int)way).m_objPackContentsList.Select(item => $"{item.categoryName} {item.itemName} {item.quantity}")];
}
