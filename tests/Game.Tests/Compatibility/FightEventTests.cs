/*
 * Pays out fights and reads from the analytics file which events were told about them.
 * FightResult.Pay sets off the events of the ladder, while those of challenges are asked for by
 * name through ChallengesQNA.SendQNA. Both need Fights.Chosen and Fights.Last to be set first, and
 * the challenge events Categories.Instance.Selected too.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class FightEventTests : GameTest
{
    /// <summary>
    /// The first field of a line is dropped; bars join the others, as semicolons already part the
    /// details within the text.
    /// </summary>
    IEnumerable<string> Events => File.ReadLines(Path.Combine(Host.Folder, "zembratoli/analytics.txt")).Select(line => string.Join('|', line.Split('\t')[1..]));

    [Fact]
    public void Scripts_that_start_the_analytics_hear_of_each_fight_once()
    {
        QNPluginsManager.InitializeQNAnalytics();
        // A second start must not make the events double, which the Assert.Single below would
        // notice.
        QNPluginsManager.InitializeQNAnalytics();
        PlayerGameData game = Start();
        // Fight 1 of ladder 0 in tier 0, told as T0C0F1. Winning it also completes the ladder.
        Career.Reached = new(0, 0, 1);
        Fights.Chosen = Career.FightAt(Career.Playing = new(0, 0, 1));
        Fights.Chosen.TakeBuffs([eBuffs.LETHAL_STRIKE, eBuffs.NONE, eBuffs.NONE]);
        FightResult.Pay(Fights.Last = new(Fights.Chosen) { End = FightEnd.Won, m_fFightTime = 61.238f });

        string team = string.Join(';', game.m_PlayerRobotTeam);
        // The time of 61.238 seconds is told with two decimals.
        Assert.Single(Events, $"Fight_Result|T0C0F1;{team};;;;Yes;Won;61.24;Source|3|420|420");
        Assert.Contains($"Fight_Result_Special|T0C0F1;1;;;1;;;1;;;Won|||", Events);
        Assert.Contains($"Fight_Consumables|T0C0F1;{team};LETHAL_STRIKE;NONE;NONE;1;Won|||", Events);
        Assert.Contains("Ladder_Complete|T0C0|||", Events);
    }

    /// <summary>
    /// The address names category, group, challenge and fight as far as the event goes, with group
    /// 1 of the table told as 0. Eleven fields follow it, empty ones included. Action "1" means the
    /// second reward, counted from zero, which is why its 4 GoldPoint are told and not the 1 of the
    /// third.
    /// </summary>
    [Theory]
    [InlineData("Challenges_Menu_Cat", "", "Challenges_Menu|YARD;;;;;;;;;;;|||")]
    [InlineData("Challenges_Menu_Ch", "", "Challenges_Menu|YARD.0.TEA;;;;;;;;;;;|||")]
    [InlineData("Challenges_Entry_Condition_Popup", "Edit Team", "Challenges_Entry_Condition_Popup|YARD.0.TEA;Get;Edit Team;;;;;;;;;|||")]
    [InlineData("Challegnes_reward", "1", "Challegnes_reward|YARD.0.TEA.TEA_1;Reward ID 1;BLOCK_X_TIMES;GoldPoint;GoldPoint;4;;;;;Source;|2|4|7")]
    [InlineData("Challegnes_Mega_reward", "ronin", "Challegnes_Mega_reward|YARD.0.TEA.TEA_1;;;Robot Card;ronin;1;;;;;;|||")]
    [InlineData("Challenges_Fight_Result", "",
        "Challenges_Fight_Result|YARD.0.TEA.TEA_1;kawaii.1;hazmat.1;ghostface.1;WIN_FIGHT.True;BLOCK_X_TIMES.False;BLOCK_X_TIMES.False;Yes;Won;0;Source;|3|50|350")]
    public void Events_of_challenges_have_eleven_fields(string name, string action, string told)
    {
        Table("../tables/challenge_categories.csv", "key,grade,tier,mega\nYARD,,Tier3,ronin\n");
        Table("../tables/challenges.csv", "key,category,group,condition,robot,rank,card_type,level,xp_1,xp_2_from,xp_2,xp_3_from,xp_3,xp_4_from,xp_4\n"
            + "TEA,YARD,1,ROBOT_REQUIRED,none,Normal,none,0,1,2,1,3,1,4,1\n");
        Table("../tables/challenge_fights.csv", "challenge,fight,rules,arena,max_xp,coins,digi_1,condition_2,condition_value_2,reward_2,reward_value_2,"
            + "condition_3,condition_value_3,gold_3,robots,level,rank,special_1_level,special_2_level,special_3_level,health,power,cards\n"
            + "TEA,1,,dojo,100,50,300,BLOCK_X_TIMES,5,GoldPoint,4,BLOCK_X_TIMES,9,1,kawaii,1,Normal,1,1,1,100,10,None\n");
        Start();
        // Known balances make the numbers exact. The win pays 50 for the fight and 300 for
        // WIN_FIGHT, so 350 is told at the end; neither BLOCK_X_TIMES is met, so gold stays at 7.
        Wallet wallet = Saved.Wallet;
        (wallet.DigiPoint, wallet.GoldPoint) = (0, 7);
        Categories.Instance.Selected = Categories.Instance.m_categories[0].challenges[0].m_fights[0];
        Fights.Chosen = SampleFights.Make(Categories.Instance.Selected);
        // Paying comes before the event is sent, as the event tells the balance afterwards.
        FightResult.Pay(Fights.Last = new(Fights.Chosen) { End = FightEnd.Won });

        ChallengesQNA.SendQNA(name, action);
        // Paying may write events of its own, so only the last line counts.
        Assert.Equal(told, Events.Last());
    }
}
