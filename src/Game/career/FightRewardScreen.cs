using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Shows the extra rewards of a fight, or of a ladder and its works. They are paid when Collect is pressed, before they fly to their counters.
/// </summary>
public sealed class FightRewardScreen : BaseScreen<CareerPlace>
{
    const float ClosedSeconds = 1, OpenSeconds = 0.25f, BeforeCards = 1, BeforeNext = 0.5f, CardSeconds = 0.3f, BetweenFlights = 0.2f;
    const float LargeCard = 1.4f, Card = 1.15f, CardStep = 206;

    readonly List<Node> _places = [];
    Vector3 _middle;
    List<StructFightReward> _rewards = [];
    Gift[] _gifts = [];             // the same, as they are shown

    Node CollectButton => Node["CollectBtn"];
    Node CollectLight => Node["fight_reward_unlocked"];
    Node Shine => Node["RewardVFX"];
    Node ClosedChest => Node["close_chest"];
    Node OpenedChest => Node["open_chest"];
    Label RewardText => Node.Find<Label>("RewardText");
    Label AdviceText => Node.Find<Label>("AdviceText");
    RewardCounters Counters => field ??= new(Node["TopRight"]);

    /// <summary>Whether the button is shown and has not been pressed yet.</summary>
    bool CanCollect => CollectButton.On && CollectButton.Own<HitBox>().Enabled;

    static FightRewardSystem Rewards => FightRewardSystem.Instance;

    public override MenuParts Around => MenuParts.Nothing;

    protected override void OnCreate()
    {
        _places.Add(Node["CardHolder"]);
        _middle = _places[0].Position;
    }

    protected override CareerPlace Usual => Fights.Last?.Place ?? Career.Playing;

    /// <param name="won">The fight that pays.</param>
    public override void ShowScreen(CareerPlace won)
    {
        base.ShowScreen(won);
        Counters.Begin();
        CollectButton.On = CollectLight.On = Shine.On = ClosedChest.On = false;
        OpenedChest.Rewind();
        _places.ForEach(place => place.Clear());
        RewardText.Text = "";
        AdviceText.Text = "";
        _rewards = Rewards.DrawNext(won);
        _gifts = [.. AddUp(_rewards.Select(reward => reward.Gift))];
        bool isInChest = _rewards is [{ m_eRewardCatagery: eFightRewardCatagery.LadderReward or eFightRewardCatagery.TierReward }, ..];
        Node.Find<Label>("TopLeft/title").Term = isInChest ? "ui_title_FightRewardScreen" : "congratulations_text";
        if (isInChest)
            Run(OpenChest(_rewards.Exists(reward => reward.m_eRewardCatagery == eFightRewardCatagery.TierReward) ? "" : "_Silver"));
        else
            ShowReward();
        FtueMenu.InScene?.PageReady();
    }

    /// <summary>There is no screen to go back to, so Escape collects the reward.</summary>
    public override void BackButtonPressed() => CollectBtnPress();

    [Press("CollectBtn")]
    public void CollectBtnPress()
    {
        if (!CanCollect)
            return;

        MenuSounds.PlayTap();
        CollectButton.Own<HitBox>().Enabled = false;
        Shine.On = CollectLight.On = false;
        Rewards.Pay(_rewards);
        MenuLesson.DidFight();
        Run(Collect());
    }

    IEnumerable<Wait> OpenChest(string metal)
    {
        ClosedChest.Own<Sprite>().Name = "Bonus_Chests" + metal;
        OpenedChest.Find<Sprite>("chest").Name = "Bonus_Chests_Open" + metal;
        ClosedChest.On = true;
        yield return Wait.Seconds(ClosedSeconds);
        ClosedChest.On = false;
        OpenedChest.On = true;
        yield return Wait.Seconds(OpenSeconds);
        CollectLight.On = true;
        yield return Wait.Seconds(BeforeCards);
        OpenedChest.On = false;
        ShowReward();
    }

    void ShowReward()
    {
        if (_rewards.Count == 0)
        {
            Log.Debug("======= m_CurrentRewardStruct is null");
            After(BeforeNext, m_MainMenuController.ShowNext);
            return;
        }

        while (_places.Count < _gifts.Length)
            _places.Add(_places[0].Copy(_places[0].Parent!));
        float size = _gifts.Length == 1 ? LargeCard : Card;
        foreach ((int i, Gift gift) in _gifts.Index())
        {
            Node place = _places[i];
            float stepsFromMiddle = i - (_gifts.Length - 1) / 2f;
            place.Position = _middle + Vector3.UnitX * (CardStep * stepsFromMiddle);
            TweenScale shrinking = place.Own<TweenScale>();
            shrinking.From = new(size, size, 1);
            shrinking.Reset();
            gift.MakeCard(place)?.ComeOut(CardSeconds);
        }
        RewardText.Text = Say(_gifts);
        AdviceText.Text = Advice(_gifts);
        Shine.On = CollectLight.On = true;
        CollectButton.Settle();
        CollectButton.Own<HitBox>().Enabled = true;
        MenuSounds.PlayTap();
    }

    /// <summary>The button shrinks away, and the cards fly to their counters.</summary>
    IEnumerable<Wait> Collect()
    {
        CollectButton.Replay();
        List<Tween> flights = [];
        foreach ((Node place, Gift gift) in _places.Zip(_gifts))
        {
            flights.Add(Counters.Collect(place, place.World, gift.Kind, gift.Amount));
            yield return Wait.Seconds(BetweenFlights);
        }
        while (flights.Exists(flight => flight.Enabled))
            yield return Wait.Step;

        RewardText.Text = "";
        AdviceText.Text = "";
        yield return Wait.Seconds(BeforeNext);
        CollectButton.On = false;
        m_MainMenuController.ShowNext();
    }


    // how each kind of reward is shown

    /// <summary>The ladder and its works both pay gold: it is one heap.</summary>
    static IEnumerable<Gift> AddUp(IEnumerable<Gift> gifts) => gifts
        .GroupBy(gift => gift with { Amount = 0 })
        .Select(same => same.Key with { Amount = same.Sum(gift => gift.Amount) });

    /// <summary>"For you: Suds, Full Charge."</summary>
    static string Say(IReadOnlyList<Gift> gifts)
    {
        bool isOnlyMoney = gifts is [{ Kind: eRewardTypes.DigiPoint or eRewardTypes.GoldPoint }];
        string beginning = isOnlyMoney ? Texts.Of("you_have_earned_text") : Texts.Of("you_have_received_text") + " ";
        return beginning + string.Join(", ", gifts.Select(gift => gift.Name));
    }

    /// <summary>Explains a new robot, or what a second card of one is good for. Without that, players take the reward for a mistake.</summary>
    internal static string Advice(IEnumerable<Gift> gifts)
    {
        if (gifts.Any(gift => gift.IsSpare))
            return Texts.Of("ui_second_card");

        return gifts.Any(gift => gift.IsNewRobot) ? Texts.Of("ui_new_robot") : "";
    }
}
