/*
 * Presents the last fight, which it reads from Fights.Last. ShowScreen writes the verdict, builds
 * one tile for each task and then runs AnimateRewards, which finds the tiles by their place, so
 * they must stay in the order of m_rewards. The next button is off until the animation ends. It
 * then leads on to a fight or the list, unless a big prize opens the pop-up, whose collect button
 * leaves the screen instead.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// After a challenge fight: completed tasks light up, and their rewards fly to the counters. They were paid and saved when the fight was decided.
/// </summary>
public sealed class ChallengeResultScreen : BaseScreen
{
    const float BeforeTasks = 1, TaskSeconds = 1, FlightSeconds = 1.25f;

    /// <summary>
    /// OpenBack copies Open with a lower W, so it must stand after it: static fields are
    /// initialised in the order in which they are written.
    /// </summary>
    static readonly Vector4 Done = new(0.09f, 1, 0, 0.78f), Open = new(1, 0.03f, 0, 0.94f), OpenBack = Open with { W = 0.78f };

    Node Next => Node["nextbtn"];
    Grid Tasks => Node.Find<Grid>("RewardGrid");
    /// <summary>
    /// Made at the first use and then kept, so that Begin and the later Collect calls reach the
    /// same counters.
    /// </summary>
    RewardCounters Counters => field ??= new(Node["TopRight"]);
    Node PopUp => Node["Popup"];

    /// <summary>
    /// Usable only after ShowScreen has found a challenge fight; for another kind the cast throws.
    /// </summary>
    static CFight Fight => ((ChallengeFight)Last.Chosen).Info;
    static CChallenge Challenge => Fight.Challenge;
    static FightAnalysisData Last => Fights.Last!;

    public override MenuParts Around => MenuParts.Nothing;

    public override void ShowScreen()
    {
        base.ShowScreen();
        // Has to come before anything that reads Fight or Challenge, because both depend on this
        // type.
        if (Fights.Last?.Chosen is not ChallengeFight)       // there was no fight
        {
            After(0, m_MainMenuController.StartAt<LandingScreen>);
            return;
        }
        // This also holds up the back button, which does nothing while Next is off.
        Next.On = false;
        ShowResult();
        ShowBottomRewardPanel();
        Run(AnimateRewards());
    }

    /// <summary>Continues, as there is no way back into the fight.</summary>
    public override void BackButtonPressed()
    {
        if (Next.On)
            NextBtnClicked();
    }

    void ShowResult()
    {
        int won = Fight.RewardsWon;
        // One won reward is enough to pass, provided that the rule was kept. With 1 of 3 won, the
        // fight is passed and 2 tasks are still open.
        bool isPassed = won > 0 && !Fight.IsRuleBroken(Last);
        // Number counts from 0: in a challenge of 5 fights the last has Number 4 and is shown as
        // 5/5.
        bool isLast = Fight.Number + 1 == Challenge.NoOfFights();
        Node.Write("fight_status", Texts.Of(ResultScreen.VerdictOn(Last)));
        Node.Find<Sprite>("band").Color = ResultScreen.BandOf(Last);
        Node.Write("FightNo", $"{Texts.Of("fight_text")} {Fight.Number + 1}/{Challenge.NoOfFights()}");
        Node.Write("info", WhatIsLeft(Fight.m_iNoOfRewards - won, isPassed, isLast));
        Node.Write("modifier", Fight.GetFightModifierText());
        Node.Find<TweenColor>("modifier").Enabled = Fight.IsRuleBroken(Last);
    }

    /// <summary>
    /// With 2 of 3 tasks open, the count reads 2/3. The last fight shows only this count, and a
    /// passed one puts the winning text before it. TrimEnd drops the space that remains when no
    /// task is open. A fight that was not passed shows the losing text only if there is no count to
    /// show.
    /// </summary>
    static string WhatIsLeft(int openTasks, bool isPassed, bool isLast)
    {
        string tasks = openTasks == 0 ? "" : Texts.Say($"rewardcon_count|{openTasks}/{Fight.m_iNoOfRewards}");
        if (isLast)
            return tasks;
        if (isPassed)
            return $"{Texts.Of("result_win_sub_text")} {tasks}".TrimEnd();

        return openTasks == 0 ? Texts.Of("result_lose_sub_text") : tasks;
    }

    void ShowBottomRewardPanel()
    {
        Tasks.Node.Clear();
        foreach ((int i, CReward reward) in Fight.m_rewards.Index())
        {
            Node item = Content.MakePart("screens/parts/Challenges/challenge_reward_result_item", Tasks.Node);
            item.Name = $"challenge_reward_result_item{i}";
            bool isWon = Fight.IsWon(i);
            item.Find<Sprite>("view_rewards").Color = isWon ? Done : Open;
            item.Find<Sprite>("reward_bg").Color = isWon ? Done : OpenBack;
            item.Search("star")!.On = isWon;
            // Progress appears only where it can be counted and falls short, such as 3/5. If
            // Progress gives null, the pattern does not match and the label stays as it is.
            if (!isWon && new CRewardConditions(Last).Progress(reward) is (int done, int asked) && done < asked)
                item.Find<Label>("progress").Text = $"{done}/{asked}";
            ChallengeTask task = item.Add<ChallengeTask>();
            task.Fill(reward, i, isWon);
            // Won, but not in this fight: the tile is turned at once. One that was won now is left
            // for AnimateRewards to reveal.
            if (isWon && !Last.RewardsWon[i])
                task.Turn();
        }
        Tasks.Reposition();
    }

    /// <summary>Leads to a lost fight again while it has open tasks, or else to the first fight without a reward, or back to the list if there is none.</summary>
    [Press("nextbtn")]
    void NextBtnClicked()
    {
        SendRewardEvents();
        bool hasOpenTasks = Fight.RewardsWon < Fight.m_iNoOfRewards;
        // A lost fight with one open task is offered again. A won fight with the same open task is
        // not, and the player goes on to Challenge.Next.
        bool isTriedAgain = !Last.IsWon && hasOpenTasks;
        if (!isTriedAgain && Challenge.Open == null)
        {
            m_MainMenuController.StartAt<ChallengeSelectionScreen>();
            return;
        }
        m_MainMenuController.StartAt(typeof(ChallengePrefightScreen), isTriedAgain ? Fight : Challenge.Next);
    }

    /// <summary>
    /// Reports only what this fight has won, by place from 0. Both ways out of the screen call it,
    /// since the collect button does not pass through NextBtnClicked.
    /// </summary>
    static void SendRewardEvents()
    {
        for (int i = 0; i < Fight.m_iNoOfRewards; i++)
            if (Last.RewardsWon[i])
                ChallengesQNA.SendQNA(Fight, ChallengesQNA.FT_REWARD, $"{i}");
    }


    // the animation of the rewards flying to their counters, and the big prize

    IEnumerable<Wait> AnimateRewards()
    {
        (int Place, CReward Reward)[] won = [.. Fight.m_rewards.Index().Where(reward => Last.RewardsWon[reward.Index])];
        Counters.Begin(won.Select(one => (one.Reward.Gift.Kind, one.Reward.Gift.Amount)));
        yield return Wait.Seconds(BeforeTasks);
        foreach ((int place, _) in won)
        {
            Tasks.Node.Children[place].Find<TweenScale>("view_rewards").PlayForward();
            yield return Wait.Seconds(TaskSeconds);
        }
        // Starts when the won tasks have all lit up. Three rewards take 1 + 3 + 3.75 = 7.75
        // seconds in all; with none, both loops are empty and the end comes after 1 second.
        foreach ((int place, CReward reward) in won)
        {
            Node present = Node[$"reward_{place}"];
            reward.Gift.MakeCard(present);
            Counters.Collect(present, Tasks.Node.Children[place].World, reward.Gift.Kind, reward.Gift.Amount);
            yield return Wait.Seconds(FlightSeconds);
        }
        // With a big prize Next stays off, so that neither it nor the back button can skip the
        // pop-up.
        if (Last.BigPrize == eRobotCardName.none)
            Next.On = true;
        else
            GiveMegaReward(Last.BigPrize);
    }

    void GiveMegaReward(eRobotCardName robot)
    {
        BigPrize.Show(robot, PopUp["RewardGoPopup"]);
        PopUp.On = true;
        PopUp.Find<TweenScale>("RewardGoPopup").PlayForward();
    }

    [Press("CollectBtn")]
    void CollectBtnPressed()
    {
        SendRewardEvents();
        ChallengesQNA.SendQNA(Fight, ChallengesQNA.GP_MEGA_REWARD, $"{Last.BigPrize}");
        PopUp.On = false;
        m_MainMenuController.StartAt<ChallengeSelectionScreen>();
    }
}
