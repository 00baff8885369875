namespace Clankdown.Game;

/// <content>The way of the rewards to their counters, and the big prize.</content>
public sealed partial class ChallengeResultScreen
{
    const float BeforeTasks = 1, TaskSeconds = 1, FlightSeconds = 1.25f;

    Node _robots = null!, _energy = null!, _digiPoints = null!, _goldPoints = null!, _popUp = null!;

    void FindFlight()
    {
        (_robots, _energy) = (m_TopRight!.Find("robot_icon")!, m_TopRight.Find("energy_icon")!);
        (_digiPoints, _goldPoints) = (m_TopRight.Find("currency/DigiPoint")!, m_TopRight.Find("currency/GoldPoint")!);
        _popUp = m_Center!.Find("Popup")!;
    }

    IEnumerable<Wait> AnimateRewards()
    {
        (int Place, CReward Reward)[] won = [.. Fight.m_rewards.Index().Where(reward => Judge.m_RewardCompleted[reward.Index])];
        BeginCounters([.. won.Select(one => one.Reward)]);
        yield return Wait.Seconds(BeforeTasks);
        foreach ((int place, _) in won)
        {
            _tasks.Node.Children[place].Find<TweenScale>("MainBg/view_rewards").PlayForward();
            yield return Wait.Seconds(TaskSeconds);
        }
        foreach ((int place, CReward reward) in won)
        {
            Fly(place, reward);
            yield return Wait.Seconds(FlightSeconds);
        }
        if (Judge.MegaReward == eRobotCardName.none)
            _next.On = true;
        else
            GiveMegaReward(Judge.MegaReward);
    }

    /// <summary>As they stood before the rewards.</summary>
    void BeginCounters(CReward[] won)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        FightRewardScreen.Begin(_digiPoints, wallet.m_DigiPoints - Sum(eRewardTypes.DigiPoint));
        FightRewardScreen.Begin(_goldPoints, wallet.m_GoldPoints - Sum(eRewardTypes.GoldPoint));
        FightRewardScreen.Begin(_robots, 0);
        FightRewardScreen.Begin(_energy, 0);

        int Sum(eRewardTypes kind) => won.Where(reward => reward.m_eRewardType == kind).Sum(reward => reward.Amount);
    }

    void Fly(int place, CReward reward)
    {
        Node holder = m_Top!.Find($"RewardGo/reward_{place}")!, counter = reward.m_eRewardType switch
        {
            eRewardTypes.EnergyCard => _energy,
            eRewardTypes.DigiPoint => _digiPoints,
            eRewardTypes.GoldPoint => _goldPoints,
            _ => _robots,
        };
        reward.GetRewardGO(holder);
        Content.Make("Prefabs/rewards_trail", holder);
        Globals.PlayButtionClickSounds(eGroopName.MenuSFX, eSoundName.X5_sfx_result_transition);
        TweenPosition flight = holder.Get<TweenPosition>()!;
        (flight.From, flight.To) = (_tasks.Node.Children[place].World, counter.World);
        flight.Finished = () =>
        {
            holder.Clear();
            Globals.PlayButtionClickSounds(eGroopName.MenuSFX, eSoundName.X5_sfx_reward_popup);
            FightRewardScreen.CountUp(counter, reward.Amount);
        };
        holder.Replay();
    }

    void GiveMegaReward(eRobotCardName robot)
    {
        BigPrize.Show(robot, _popUp.Find("RewardGoPopup")!);
        _popUp.On = true;
        _popUp.Get<PlayTween>()!.Play(true);
    }

    [Press("CollectBtn")]
    void CollectBtnPressed()
    {
        PlayTap();
        CountRewards();
        ChallengesQNA.SendQNA(ChallengesQNA.GP_MEGA_REWARD, $"{Judge.MegaReward}");
        _popUp.On = false;
        m_MainMenuController!.PushScreen(MenuScreenNames.CHALLENGE_SELECTION_SCREEN, updateList: false);
    }
}
