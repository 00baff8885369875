using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The daily reward. The game starts with this page if there is a reward to collect. Whoever opens it after that sees tomorrow's.
/// </summary>
public sealed class DailyRewardScreen : BaseScreen
{
    const float SmallCard = 0.7f, MilestoneCard = 0.68f, BeforeFlight = 0.25f, AfterFlight = 0.7f;
    const float DoublingSeconds = 0.3f, SecondsToRead = 0.8f;
    const string FreeSwitch = "daily_reward_free_button";

    DailyCalendar _calendar = null!;
    Reward _todaysReward = new();
    Routine? _running;

    /// <summary>Whether the reward was collected since the screen was opened, by the button or by the reel.</summary>
    bool _isTaken;

    Node _holder = null!, _glow = null!, _milestone = null!, _collect = null!, _double = null!, _ok = null!;
    RewardCounters _counters = null!;
    Grid _coming = null!;
    Vector3 _place;

    public override Around Around => Around.Nothing;

    public override void GetAllHandler()
    {
        _calendar = new();
        FindParts();
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        _isTaken = false;
        UpdateScreenData();
    }

    public override void HideScreen()
    {
        _running?.Stop();
        ClearPresents();
        base.HideScreen();
    }

    /// <summary>A reward that was not collected can still be found by its button on the first screen.</summary>
    public override void BackButtonPressed() => Leave();

    [Press("collect_button")]
    void CollectReward()
    {
        if (_isTaken)
            return;

        Take(times: 1);
    }

    /// <summary>A short reel doubles points and energy.</summary>
    [Press("double_it_button")]
    void DoubleTheReward() => Reels.Play(Reels.DailyReward, CollectAdReward);

    void CollectAdReward(int amount)
    {
        if (_isTaken || !Node.On)
            return;

        Take(times: 2);
    }

    [Press("ok_button")]
    void OkClicked() => Leave();

    void Leave()
    {
        HideScreen();
        if (!m_MainMenuController.PopScreen())
            m_MainMenuController.ShowLanding();
    }

    void Take(int times)
    {
        _isTaken = true;
        _running = Run(FlyToCounter(times));
        DailyCalendar.Take(_todaysReward, times, GameDate.Today);
        if (times == 1)
            _todaysReward.Gift.Count("Daily_Reward", _todaysReward.m_iDay, _todaysReward.m_iQuantity);
    }


    // today's card, the next ones in a row below it, and the animation of the card flying to its counter

    void FindParts()
    {
        _holder = Node["card_holder"];
        _glow = Node["VFXholder"];
        _collect = Node["collect_button"];
        _double = Node["double_it_button"];
        _ok = Node["ok_button"];
        _counters = new(m_TopRight);
        _coming = m_Bottom.Find<Grid>("daily_rewards_scroll_view/daily_rewards_grid");
        _milestone = m_BottomRight["milestone_reward"];
        _place = _holder.Position;
        m_Topleft.Find<Label>("heading").Term = "daily_rewards_text";
        m_Bottom.Find<Label>("upcoming_reward_info_text").Term = "upcoming_rewards_text";
    }

    void UpdateScreenData()
    {
        ClearPresents();
        _counters.Begin();

        int today = DailyCalendar.iTotalRewardsCollected + 1;
        for (int day = today + 1; day < _calendar.GetNextRewardMilestone(); day++)
            ShowDay(Content.MakePart("Prefabs/daily_rewards_items", _coming.Node), Chosen(day), SmallCard);
        CardMaker.EmptyCard(_coming.Node);
        _coming.Reposition();
        _coming.Node.Enclosing<ScrollView>().ResetPosition();

        DisplayTodaysReward(Chosen(today));
        DisplayMilestoneReward(Chosen(_calendar.GetNextRewardMilestone()));
    }

    Reward Chosen(int day)
    {
        Reward reward = _calendar[day];
        DailyCalendar.updateRewardData(reward);
        return reward;
    }

    void ShowDay(Node item, Reward reward, float scale)
    {
        item.Search<Label>("day_text").Text = Texts.Say($"day_text|{reward.m_iDay}").ToUpperInvariant();
        item.Search<Label>("card_info_text").Term = KindOf(reward);
        reward.Gift.MakeCard(item)?.Scale = new(scale, scale, 1);
    }

    void DisplayTodaysReward(Reward reward)
    {
        _todaysReward = reward;
        bool isCollected = DailyCalendar.IsCollected(GameDate.Today);
        reward.Gift.MakeCard(_holder);
        Content.Make("Prefabs/daily_reward_vfx", _glow);
        _collect.On = _counters[eRewardTypes.RobotCard].On = _counters[eRewardTypes.EnergyCard].On = !isCollected;
        _ok.On = isCollected;
        bool isAmount = reward.m_eType is eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint;
        _double.On = isAmount && !isCollected && Reels.AreOffered(Reels.DailyReward, FreeSwitch);
        Write("todays_reward_text", Texts.Capitals(isCollected ? "tomorrows_reward_text" : "todays_reward_text"));
        Write("todays_reward_description", isCollected ? Texts.Of("tomorrows_reward_description") : Describe(reward));
    }

    void DisplayMilestoneReward(Reward reward)
    {
        Node item = Content.MakePart("Prefabs/daily_rewards_items", _milestone.Find("MilestoneRewardCardBg"));
        item.Name = "MilestoneRewardCard";
        ShowDay(item, reward, MilestoneCard);
        item.Search<Label>("day_text").Text = "";
        item["left_line"].On = item["right_line"].On = false;
        _milestone.Search<Label>("milestone_reward_info_text").Text =
            $"[FFCC00]{Texts.Say($"day_text|{reward.m_iDay}").ToUpperInvariant()}[-]";
    }

    static string KindOf(Reward reward) => $"{reward.m_eType}_text".ToLowerInvariant();

    /// <summary>"Good news. Yours: 1 energy unit."</summary>
    static string Describe(Reward reward)
    {
        string kind = Texts.Of(KindOf(reward)), robot = Texts.Of($"{reward.m_eRobotCardName}_name");
        return reward.m_eType switch
        {
            eRewardTypes.RobotCard when reward.Gift.IsSpare => Texts.Of("ui_second_card"),
            eRewardTypes.RobotCard => $"{Texts.Of("congratulations_text")} {robot} {Texts.Of("robot_card_daily_reward_text")}",
            eRewardTypes.SupportCard => $"{Yours()} {Texts.Say($"for_text|{kind}|{robot}")}",
            eRewardTypes.Buff => $"{Yours()} {kind} {Texts.Of($"{reward.m_eBuffType}_title")}",
            eRewardTypes.DigiPoint => $"{Yours()} {Currency.DigiPoints(reward.m_iQuantity)}",
            eRewardTypes.GoldPoint => $"{Yours()} {Currency.Gold(reward.m_iQuantity)}",
            _ => $"{Yours()} {reward.m_iQuantity} {Texts.Of("energy_card_text")}{Texts.Of("!_text")}",
        };

        static string Yours() => $"{Texts.Of("congratulations_text")} {Texts.Of("you_won_text")}";
    }

    /// <summary>The button disappears, the card flies to its counter, and the screen closes. A doubled amount is shown on the card first.</summary>
    IEnumerable<Wait> FlyToCounter(int times)
    {
        int amount = _todaysReward.m_iQuantity * times;
        _double.On = false;
        foreach (Node part in (ReadOnlySpan<Node>)[_collect, Node["todays_reward_text"], Node["todays_reward_description"]])
            part.Replay();
        if (times > 1)
        {
            _holder.Clear();
            (_todaysReward.Gift with { Amount = amount }).MakeCard(_holder)?.ComeOut(DoublingSeconds);
            yield return Wait.RealSeconds(SecondsToRead);
        }
        yield return Wait.RealSeconds(BeforeFlight);

        Tween flight = _counters.Collect(_holder, _holder.World, _todaysReward.m_eType, Math.Max(1, amount));
        while (flight.Enabled)
            yield return Wait.Step;
        yield return Wait.RealSeconds(AfterFlight);
        Leave();
    }

    void ClearPresents()
    {
        foreach (Node place in (ReadOnlySpan<Node>)[_holder, _glow, _coming.Node])
            place.Clear();
        _milestone.Search("MilestoneRewardCard")?.Destroy();
        foreach (Node part in (ReadOnlySpan<Node>)[_holder, _collect, Node["todays_reward_text"], Node["todays_reward_description"]])
        {
            part.Rewind();
            part.On = true;
        }
        _holder.Position = _place;
        _collect.Own<HitBox>().Enabled = true;
    }

    void Write(string label, string text) => Node.Search<Label>(label).Text = text;
}
