/*
 * Writes the files of one shelf with one challenge, has Categories read them and checks what comes
 * out. Read builds the files, starts the game and only then calls ReadFiles; each test changes one
 * or two of its arguments and leaves the rest playable.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Challenges in the files of earlier versions: a shelf with one challenge of a single fight.</summary>
public sealed class ChallengeFileTests : GameTest
{
    /// <summary>
    /// Each piece begins with its own comma, so that pieces can be strung together in a row. A
    /// fight has three robots, and Nobody fills a free place.
    /// </summary>
    const string Rival = ",kawaii,bronze,1,Normal,100,10,1,1,1,DPS,NORMAL,None,None", Nobody = ",none,none,0,Normal,0,0,0,0,0,NONE,NONE,None,None";
    /// <summary>
    /// A fight has three rewards as well, and Nothing fills those that are not given.
    /// </summary>
    const string Nothing = ",NONE,,NA,None,0", Win = ",WIN_FIGHT,,NA,DigiPoint,300", Always = "NA,NA,NA";

    List<CCategory> Read(string key = "tea", string dates = Always, string rewards = Win + Nothing + Nothing, string prize = "ronin")
    {
        Table("challenges/Categories.txt", $"#\nTier2,Ladder_3\n#\n#\nyard,progression,2_3,,,,1,{prize},none\n");
        Table("challenges/challenges.txt", $"{key},yard,1,none,,,ROBOT_REQUIRED,none,Normal,none,0,,,{dates},1|1,2|1,3|1,4|1\n");
        Table("challenges/TEA.txt", $"#\nF0,NONE,,0{rewards},100,50{Rival}{Nobody}{Nobody},dojo,2\n");
        Table("challenges/BARE.txt", "#\n");
        Start();
        Categories.Instance.ReadFiles();
        return Categories.Instance.m_categories;
    }

    [Theory]
    [InlineData("RONIN", eRobotCardName.ronin)]
    [InlineData("ronni", eRobotCardName.none)]
    public void A_shelf_is_read_in_any_letter_case_and_its_prize_is_a_robot_that_exists(string named, eRobotCardName prize)
    {
        if (prize == eRobotCardName.none)
            ExpectedErrors.Add("\"ronni\" is none of eRobotCardName");
        CCategory category = Assert.Single(Read(prize: named));
        // Ladder_3 in the file becomes 2 here, as ladders are counted from zero.
        Assert.Equal((prize, "TEA", 2), (category.GetRewardForGroup(0), Assert.Single(category.challenges).m_skey, Categories.Instance.OpensAt.Ladder));
    }

    [Fact]
    public void A_challenge_can_have_dates()
    {
        // The order is start, end, visibility. Dashes become slashes and the bar a space; seconds
        // are kept where they are given.
        CChallenge challenge = Read(dates: "01-04-2026|10:00,01-04-2026|11:00:05,01-02-2026|00:00")[0].challenges[0];
        Assert.Equal(("01/04/2026 10:00", "01/04/2026 11:00:05", "01/02/2026 00:00"), (challenge.m_sStartTime, challenge.m_sEndTime, challenge.m_sVisibilityTime));
    }

    [Theory]
    [InlineData("../../secret", Win + Nothing + Nothing, "challenges/challenges.txt:1: key may have letters, digits and _ only")]
    [InlineData("bare", Nothing, "challenges/challenges.txt:1: challenge BARE has no fights")]
    [InlineData("tea", Nothing + Nothing + Nothing, "challenges/TEA.txt:2: rewards are missing: a fight is passed by its first one")]
    [InlineData("tea", ",WIN_FIGHT,,NA,Pack,1" + Nothing + Nothing, "challenges/TEA.txt:2: reward cannot be Pack here")]
    public void What_cannot_be_played_is_left_out_and_named(string key, string rewards, string mistake)
    {
        ExpectedErrors.Add(mistake);
        // Only the challenge is dropped. The shelf itself must remain, or taking element 0 would
        // throw.
        Assert.Empty(Read(key, rewards: rewards)[0].challenges);
    }
}
