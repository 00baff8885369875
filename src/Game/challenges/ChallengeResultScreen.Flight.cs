/*
 * Plays the rewards of the last fight as a timed sequence: the won tasks light up one by one, then
 * their rewards fly to the counters. It ends with the next button or, if there is a big prize,
 * with a pop-up whose collect button leads to the challenge list. FindFlight must run first, as it
 * sets the counters and the pop-up.
 */
namespace Clankdown.Game;

/// <content>The animation of the rewards flying to their counters, and the big prize.</content>
public sealed partial class ChallengeResultScreen
{
    const float BeforeTasks = 1, TaskSeconds = 1, FlightSeconds = 1.25f;

    RewardCounters _counters = null!;
    Node _popUp = null!;

    void FindFlight()
    {
        _counters = new(m_TopRight);
        _popUp = m_Center["Popup"];
    }

    IEnumerable<Wait> AnimateRewards()
    {
        (int Place, CReward Reward)[] won = [.. Fight.m_rewards.Index().Where(reward => Last.RewardsWon[reward.Index])];
        _counters.Begin(won.Select(one => (one.Reward.m_eRewardType, one.Reward.Amount)));
        yield return Wait.Seconds(BeforeTasks);
        foreach ((int place, _) in won)
        {
            _tasks.Node.Children[place].Find<TweenScale>("MainBg/view_rewards").PlayForward();
            yield return Wait.Seconds(TaskSeconds);
        }
        // A second pass, so that the won tasks are all lit before the first reward flies. Two
        // rewards take 1 + 2 × 1 + 2 × 1.25 = 5.5 seconds.
        foreach ((int place, CReward reward) in won)
        {
            Node present = m_Top[$"RewardGo/reward_{place}"];
            reward.GetRewardGO(present);
            _counters.Collect(present, _tasks.Node.Children[place].World, reward.m_eRewardType, reward.Amount);
            yield return Wait.Seconds(FlightSeconds);
        }
        if (Last.BigPrize == eRobotCardName.none)
            _next.On = true;
        else
            GiveMegaReward(Last.BigPrize);
    }

    void GiveMegaReward(eRobotCardName robot)
    {
        BigPrize.Show(robot, _popUp["RewardGoPopup"]);
        _popUp.On = true;
        _popUp.Own<PlayTween>().Play(true);
    }

    [Press("CollectBtn")]
    void CollectBtnPressed()
    {
        CountRewards();
        ChallengesQNA.SendQNA(ChallengesQNA.GP_MEGA_REWARD, $"{Last.BigPrize}");
        _popUp.On = false;
        m_MainMenuController.PushScreen(MenuScreenNames.CHALLENGE_SELECTION_SCREEN, updateList: false);
    }
}
