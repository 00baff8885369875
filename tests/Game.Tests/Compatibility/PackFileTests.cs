using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class PackFileTests : GameTest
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

    [Fact]
    public void Crates_of_the_older_file_are_drawn_in_place_of_others()
    {
        Read(Crate);
        Assert.Equal("""
            GACHA_PACK_1: 30 30 40, 0 0 100, 100 0 0; copies 10 20 30 50
            1 of: kawaii 1 40, hazmat 1 30, bubbles 2 30; 0 of:
            1 of: DIMINISHER 3 100; 2 of: EnergyCard 5 100
            1 of: DigiPoint 100 100; 0 of:
            """.ReplaceLineEndings("\n"), Told(Assert.Single(GachaSystem.Instance.packs)));
    }

    [Fact]
    public void A_file_that_breaks_off_has_no_half_crates()
    {
        string[] lines = Crate.ReplaceLineEndings("\n").Split('\n');
        ExpectedErrors.Add("gacha_system/gacha_packs.txt:");
        for (int length = 0; length < lines.Length - 2; length++)
        {
            Read(string.Join('\n', lines[..length]));
            Assert.Empty(GachaSystem.Instance.packs);
        }
    }

    [Fact]
    public void Packs_of_the_older_file_stand_in_a_line_each()
    {
        Table("gacha_system/PreDefinePackData.txt", "CUSTOM_PACK_2,ROBOT_CARD,ronin,1,BUFF,LETHAL_STRIKE,2\n");
        GachaSystem.Instance.ReadBundles();
        Assert.Equal("CUSTOM_PACK_2: ronin 1, LETHAL_STRIKE 2", Assert.Single(GachaSystem.Instance.Bundles.Select(pack =>
            $"{pack.Key}: {string.Join(", ", pack.Value.m_objPackContentsList.Select(gift => $"{gift.Thing} {gift.Amount}"))}")));
    }

    internal static string Told(GachaPack crate) =>
        $"{crate.packID}: {string.Join(", ", crate.currenciesProbablity.Select(chances => string.Join(' ', chances)))}; copies {string.Join(' ', crate.reducingPercentage)}\n"
        + string.Join('\n', crate.sets.Select(set => string.Join("; ", set.Select(group =>
            $"{group.noOfProducts} of: {string.Join(", ", group.noOfProducts == 0 ? [] : group.items.Select(item => $"{item.Gift.Thing} {item.Gift.Amount} {item.probablity}"))}".TrimEnd()))));

    void Read(string crates)
    {
        Table("gacha_system/gacha_packs.txt", crates.ReplaceLineEndings("\n"));
        GachaSystem.Instance.ReadDataFile();
    }
}
