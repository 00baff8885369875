using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The daily reward. The game starts with this page if there is a reward to collect. Whoever opens it after that sees tomorrow's.
/// </summary>
public sealed class DailyRewardScreen : BaseScreen
{
    const float SmallCard = 0.7f, MilestoneCard = 0.68f, BeforeFlight = 0.25f, AfterFlight = 0.7f;
    const float DoublingSeconds = 0.3f, SecondsToRead = 0.8f;

    Reward _todaysReward = new();
    Routine? _running;

    /// <summary>Whether the reward was collected since the screen was opened, by the button or by the reel.</summary>
    bool _isTaken;

    Vector3 _place;

    DailyCalendar Calendar => field ??= new();
    Node Holder => Node["card_holder"];
    Node Glow => Node["VFXholder"];
    Node Milestone => Node["milestone_reward"];
    Node CollectButton => Node["collect_button"];
    Node DoubleButton => Node["double_it_button"];
    Node OkButton => Node["ok_button"];
    RewardCounters Counters => field ??= new(Node["TopRight"]);
    Grid Coming => Node.Find<Grid>("daily_rewards_grid");

    public override MenuParts Around => MenuParts.Nothing;

    protected override void OnCreate()
    {
        _place = Holder.Position;
        Node.Find<Label>("heading").Term = "daily_rewards_text";
        Node.Find<Label>("upcoming_reward_info_text").Term = "upcoming_rewards_text";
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
    void OkClicked() => BackButtonPressed();

    void Take(int times)
    {
        _isTaken = true;
        _running = Run(FlyToCounter(times));
        DailyCalendar.Take(_todaysReward, times, GameDate.Today);
        if (times == 1)
            GiftStatistics.NoteDay(_todaysReward);
    }


    // today's card, the next ones in a row below it, and the animation of the card flying to its counter

    void UpdateScreenData()
    {
        ClearPresents();
        Counters.Begin();

        int today = DailyCalendar.iTotalRewardsCollected + 1;
        for (int day = today + 1; day < Calendar.GetNextRewardMilestone(); day++)
            ShowDay(Content.MakePart("screens/parts/daily_rewards_items", Coming.Node), Chosen(day), SmallCard);
        CardMaker.EmptyCard(Coming.Node);
        Coming.Reposition(toStart: true);

        DisplayTodaysReward(Chosen(today));
        DisplayMilestoneReward(Chosen(Calendar.GetNextRewardMilestone()));
    }

    Reward Chosen(int day)
    {
        Reward reward = Calendar[day];
        Calendar.updateRewardData(reward);
        return reward;
    }

    void ShowDay(Node item, Reward reward, float scale)
    {
        item.Find<Label>("day_text").Text = Texts.Say($"day_text|{reward.m_iDay}").ToUpperInvariant();
        item.Find<Label>("card_info_text").Term = KindOf(reward);
        reward.Gift.MakeCard(item)?.Scale = new(scale, scale, 1);
    }

    void DisplayTodaysReward(Reward reward)
    {
        _todaysReward = reward;
        bool isCollected = DailyCalendar.IsCollected(GameDate.Today);
        reward.Gift.MakeCard(Holder);
        Content.Make("screens/parts/daily_reward_vfx", Glow);
        CollectButton.On = Counters[eRewardTypes.RobotCard].On = Counters[eRewardTypes.EnergyCard].On = !isCollected;
        OkButton.On = isCollected;
        bool isAmount = reward.Gift.Kind is eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint;
        DoubleButton.On = isAmount && !isCollected && Reels.AreOffered(Reels.DailyReward);
        Node.Write("todays_reward_text", Texts.Capitals(isCollected ? "tomorrows_reward_text" : "todays_reward_text"));
        Node.Write("todays_reward_description", isCollected ? Texts.Of("tomorrows_reward_description") : Describe(reward));
    }

    void DisplayMilestoneReward(Reward reward)
    {
        Node item = Content.MakePart("screens/parts/daily_rewards_items", Milestone.Search("MilestoneRewardCardBg"));
        item.Name = "MilestoneRewardCard";
        ShowDay(item, reward, MilestoneCard);
        item.Find<Label>("day_text").Text = "";
        item["left_line"].On = item["right_line"].On = false;
        Milestone.Find<Label>("milestone_reward_info_text").Text =
            $"[FFCC00]{Texts.Say($"day_text|{reward.m_iDay}").ToUpperInvariant()}[-]";
    }

    static string KindOf(Reward reward) => $"{reward.Gift.Kind}_text".ToLowerInvariant();

    /// <summary>"Good news. Yours: Full Charge"</summary>
    static string Describe(Reward reward)
    {
        if (reward.Gift.IsSpare)
            return Texts.Of("ui_second_card");

        string news = Texts.Of("congratulations_text");
        return reward.Gift.IsNewRobot
            ? $"{news} {reward.Gift.Name} {Texts.Of("robot_card_daily_reward_text")}" : $"{news} {Texts.Of("you_won_text")} {reward.Gift.Name}";
    }

    /// <summary>The button disappears, the card flies to its counter, and the screen closes. A doubled amount is shown on the card first.</summary>
    IEnumerable<Wait> FlyToCounter(int times)
    {
        int amount = _todaysReward.Gift.Amount * times;
        DoubleButton.On = false;
        foreach (Node part in (ReadOnlySpan<Node>)[CollectButton, Node["todays_reward_text"], Node["todays_reward_description"]])
            part.Replay();
        if (times > 1)
        {
            Holder.Clear();
            Gift doubled = _todaysReward.Gift with { Amount = amount };
            doubled.MakeCard(Holder)?.ComeOut(DoublingSeconds);
            yield return Wait.RealSeconds(SecondsToRead);
        }
        yield return Wait.RealSeconds(BeforeFlight);

        Tween flight = Counters.Collect(Holder, Holder.World, _todaysReward.Gift.Kind, amount);
        while (flight.Enabled)
            yield return Wait.Step;
        yield return Wait.RealSeconds(AfterFlight);
        BackButtonPressed();
    }

    void ClearPresents()
    {
        foreach (Node place in (ReadOnlySpan<Node>)[Holder, Glow, Coming.Node])
            place.Clear();
        Milestone.Search("MilestoneRewardCard")?.Destroy();
        foreach (Node part in (ReadOnlySpan<Node>)[Holder, CollectButton, Node["todays_reward_text"], Node["todays_reward_description"]])
        {
            part.Rewind();
            part.On = true;
        }
        Holder.Position = _place;
        CollectButton.Own<HitBox>().Enabled = true;
    }
}
