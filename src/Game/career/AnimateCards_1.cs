using System.Numerics;

namespace Clankdown.Game;

/// <summary>The cards of the nine works, on the grid that holds them. Each shows the player's progress there.</summary>
public sealed partial class AnimateCards_1 : Component
{
    const int LastTier = (int)eTiers.Tier9;

    static readonly string[] States =
    [
        "frame", "defeated", "hidden", "locked", "normal_text", "defeated_text",
        "locked_text", "hidden_text", "comingsoon_text", "tier_progress", "quest_progress",
    ];

    internal Node[] cards = [];
    ScrollView scrollView = null!;

    /// <summary>Whether the cards still have to slide in: they do so once a launch.</summary>
    internal static ref bool IsEntranceDue => ref App.State<Data>().IsEntranceDue;

    /// <summary>Updates the progress on all cards.</summary>
    public void EnalbleAllCard()
    {
        bool isLesson = !ThisMenu.ShowsAllWorks;
        for (int tier = 0; tier < cards.Length; tier++)
        {
            cards[tier].On = tier == 0 || !isLesson;
            Fill(cards[tier], tier, isLesson);
        }
        if (IsEntranceDue)
            CenterOn(cards[Career.Playing.Works], speedForCenter);
        if (isLesson)
            CenterOn(cards[0], speedForCenter);
    }

    /// <summary>Makes all cards visible again.</summary>
    public void RestetTweenAlphaOfCards()
    {
        foreach (TweenAlpha tween in Fades())
        {
            tween.Reset();
            tween.Enabled = false;
        }
    }

    /// <summary>A card was chosen: it moves to the middle while all fade out.</summary>
    public void BeginAnimationForCard(Node card)
    {
        if (Array.Find(cards, known => known.Name == card.Name) is { } chosen)
            CenterOn(chosen, speedForCenter);
        foreach (TweenAlpha tween in Fades())
            tween.PlayForward();
    }

    /// <summary>Opens the works that is being played.</summary>
    public void PlayUnlockAnimation() => cards[Career.Playing.Works]["front/tier_unlocked"].On = true;

    protected override void OnCreate()
    {
        cards = [.. Node.Children.OrderBy(card => card.Name, StringComparer.Ordinal)];
        scrollView = Node.Enclosing<ScrollView>();
        foreach (Node card in cards)
        {
            card.Search<Button>("showreward").Pressed = _ => Flip(card, toBack: true);
            card.Search<Button>("hidereward").Pressed = _ => Flip(card, toBack: false);
        }
    }

    IEnumerable<TweenAlpha> Fades() => cards.SelectMany(card => card.All<TweenAlpha>(off: true));

    static void Fill(Node card, int tier, bool isLesson)
    {
        Node front = card["front"], back = card["back"];
        back.On = true;
        front.Scale = Vector3.One;
        back.Scale = new(0, 1, 1);
        front["tier_unlocked"].On = false;
        foreach (string state in States)
            front[state].On = false;
        front["showreward"].On = !isLesson;
        FillBack(back, TotalTierReward.Instance.m_TotalTierRewardData[tier]);
        ShowState(front, tier);

        card.Own<Button>().IsNext = tier == Career.Playing.Works;
        card["way_back"].On = !ThisMenu.MayGoAnywhere && !isLesson && tier == Career.Playing.Works;         // leads back to the lesson that the player left with Escape
        if (tier == Career.Playing.Works)
            Show(front, ["frame"], hidden: ["defeated_text", "normal_text"]);
        if (isLesson)
            front["tier_progress"].On = false;
        front["quest_progress"].On = Career.IsLit(tier);
    }

    static void ShowState(Node front, int tier)
    {
        bool isLater = Career.IsComingSoon(tier);
        if (Career.IsLit(tier))
        {
            Show(front, ["defeated", "defeated_text", "tier_progress"], hidden: ["showreward"]);
            ShowProgress(front, "tier", 1);
            ShowProgress(front, "quest", QuestSystem.Instance.GetQuestSection(tier)?.Progress ?? 0);
        }
        else if (tier == Career.Reached.Works)
        {
            Show(front, ["normal", "normal_text", "tier_progress"]);
            ShowProgress(front, "tier", ShareWon());
        }
        else if (isLater)
            Show(front, ["hidden", "comingsoon_text"]);
        else if (tier == LastTier)
            Show(front, ["hidden", "hidden_text"]);
        else
            Show(front, ["locked", "locked_text"]);
    }

    /// <summary>The progress in the open works, by won fights.</summary>
    static float ShareWon()
    {
        CareerPlace newest = Career.Reached;
        float shareOfLadder = newest.Fight / (float)Math.Max(1, newest.LadderInfo.m_ListFightInfo.Count);
        return (newest.Ladder + shareOfLadder) / Math.Max(1, newest.WorksInfo.m_iNoOfLadders);
    }

    static void ShowProgress(Node front, string what, float progress)
    {
        Node part = front[what + "_progress"];
        part.Find<Label>(what + "_progress_value").Text = Texts.Percent(progress * 100);
        part.Find<Slider>(what + "_progress_bar").Value = progress;
    }

    static void FillBack(Node back, TotalTierRewardData reward)
    {
        string[] amounts = [reward.m_GoldCoinsQty, reward.m_SilverCoinsQty, reward.m_CardsQty, reward.m_ModsQty];
        for (int i = 0; i < amounts.Length; i++)
            back.Find<Label>($"reward/{i + 1}/reward_item/reward_item_txt").Text = "x " + amounts[i];
    }

    static void Show(Node front, string[] shown, string[]? hidden = null)
    {
        foreach (string part in shown)
            front[part].On = true;
        foreach (string part in hidden ?? [])
            front[part].On = false;
    }

    sealed class Data
    {
        public bool IsEntranceDue = true;
    }
}
