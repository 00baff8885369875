using System.Numerics;

namespace Clankdown.Game;

/// <summary>The cards of the nine works, on the grid that holds them. Each shows the player's progress there.</summary>
public sealed class AnimateCards_1 : Component
{
    const int LastTier = (int)eTiers.Tier9;
    const float Eye = 2000;                                    // distance of the viewer from the cards

    static readonly string[] States =
    [
        "frame", "defeated", "hidden", "locked", "normal_text", "defeated_text",
        "locked_text", "hidden_text", "comingsoon_text", "tier_progress", "quest_progress",
    ];

    internal Node[] cards = [];

    ScrollView Scroll => field ??= Node.Enclosing<ScrollView>();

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
        foreach (Node card in cards)
        {
            card.Search<Button>("showreward").Pressed = _ => Flip(card, toBack: true);
            card.Search<Button>("hidereward").Pressed = _ => Flip(card, toBack: false);
        }
    }

    IEnumerable<TweenAlpha> Fades() => cards.SelectMany(card => card.All<TweenAlpha>(off: true));

    static void Fill(Node card, int tier, bool isLesson)
    {
        bool isPlayed = tier == Career.Playing.Works;
        Node front = card["front"], back = card["back"];
        back.On = true;
        front.Scale = Vector3.One;
        back.Scale = new(0, 1, 1);
        front["tier_unlocked"].On = false;
        foreach (string state in States)
            front[state].On = false;
        front["showreward"].On = !isLesson;
        FillBack(back, tier);
        ShowState(front, tier);

        card.Own<Button>().IsNext = isPlayed;
        card["way_back"].On = isPlayed && !isLesson && !ThisMenu.MayGoAnywhere;         // leads back to the lesson that the player left with Escape
        if (isPlayed)
            Show(front, ["frame"], hidden: ["defeated_text", "normal_text"]);
        if (isLesson)
            front["tier_progress"].On = false;
        front["quest_progress"].On = Career.IsWorksWon(tier);
    }

    static void ShowState(Node front, int tier)
    {
        bool isLater = Career.IsComingSoon(tier);
        if (Career.IsWorksWon(tier))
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

    /// <summary>The back says what the works pays.</summary>
    static void FillBack(Node back, int tier)
    {
        var (gold, digiPoints, cards, buffs) = FightRewardSystem.Instance.TotalOf(tier);
        foreach (var (i, amount) in new[] { gold, digiPoints, cards, buffs }.Index())
            back.Find<Label>($"reward/{i + 1}/reward_item/reward_item_txt").Text = $"x {amount}";
    }

    static void Show(Node front, string[] shown, string[]? hidden = null)
    {
        foreach (string part in shown)
            front[part].On = true;
        foreach (string part in hidden ?? [])
            front[part].On = false;
    }


    // the carousel: cards stand in a shallow arc, move to the middle and turn over

    /// <summary>All cards are turned towards a point at this distance in front of the row.</summary>
    public float centerDistance { get; set; } = 1000;

    /// <summary>The share of the angle to that point by which a card is turned.</summary>
    public float rotationAngleMul { get; set; } = 0.2f;

    /// <summary>How far back a card stands for each unit of its distance from the middle, squared.</summary>
    public float posZMul { get; set; } = 0.2f;

    public float speedForCenter { get; set; } = 8;

    /// <summary>Whether the row is still sliding in.</summary>
    public bool IsArriving => Node.Get<TweenPosition>() is { Active: true };

    /// <summary>Turns the card that shows its back to its front; null if none does.</summary>
    public Action? TurnBack
    {
        get
        {
            Node? turned = Array.Find(cards, card => card["back"].Scale.X > 0);
            return turned == null ? null : () => Flip(turned, toBack: false);
        }
    }

    protected override void OnStep()
    {
        foreach (Node card in cards)
            Stand(card);
    }

    static void Flip(Node card, bool toBack)
    {
        Node front = card["front"], back = card["back"];
        if (toBack)
            CardTurn.Play([front], [back], eSoundName.X5_sfx_power_card_unflip_button);
        else
            CardTurn.Play([back], [front], eSoundName.X5_sfx_power_card_flip_button);
    }

    /// <summary>Places a card: the farther from the middle, the more it is turned and moved back.</summary>
    void Stand(Node card)
    {
        float dx = -card.World.X;
        float depth = dx * dx * posZMul;
        float angle = MathF.Atan2(dx, centerDistance + depth) * rotationAngleMul;
        card.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle);
        card.Scale = new Vector3(Eye / (Eye + depth));
    }

    /// <summary>Scrolls a card into the middle of the window, like a spring.</summary>
    internal void CenterOn(Node target, float strength)
    {
        if (Scroll.Node.Get<Panel>()?.Shown is not { } window || !Matrix4x4.Invert(Scroll.Node.Parent!.Matrix, out Matrix4x4 back))
            return;

        float way = (window.Low.X + window.High.X) / 2 - target.World.X;
        Scroll.SpringTo(Scroll.Node.Position + Vector3.TransformNormal(Vector3.UnitX * way, back), strength);
    }

    sealed class Data
    {
        public bool IsEntranceDue = true;
    }
}
