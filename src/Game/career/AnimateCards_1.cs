using System.Numerics;

namespace Clankdown.Game;

/// <summary>The cards of the nine works as a carousel, on the grid that holds them: they stand in a shallow arc, and move to the middle when chosen.</summary>
public sealed class AnimateCards_1 : Component
{
    const float Eye = 2000;             // distance of the viewer from the cards
    const float AtOnce = 100000;        // strength of a spring

    /// <summary>The cards, in the order of the works.</summary>
    Node[] _cards = [];

    /// <summary>All cards are turned towards a point at this distance in front of the row.</summary>
    public float centerDistance { get; set; } = 1000;

    /// <summary>The share of the angle to that point by which a card is turned.</summary>
    public float rotationAngleMul { get; set; } = 0.2f;

    /// <summary>How far back a card stands for each unit of its distance from the middle, squared.</summary>
    public float posZMul { get; set; } = 0.2f;

    public float speedForCenter { get; set; } = 8;

    ScrollView Scroll => Node.Enclosing<ScrollView>();

    /// <summary>Whether the row is still sliding in.</summary>
    public bool IsArriving => Node.Get<TweenPosition>() is { Active: true };

    /// <summary>Turns the card that shows its back to its front; null if none does.</summary>
    public Action? TurnBack
    {
        get
        {
            Node? turned = Array.Find(_cards, card => card["back"].Scale.X > 0);
            return turned == null ? null : () => Flip(turned, toBack: false);
        }
    }

    /// <summary>Updates all cards, and scrolls to the works being played. Before the first fight, there is only the first card.</summary>
    public void EnalbleAllCard()
    {
        foreach ((int works, Node card) in _cards.Index())
        {
            card.On = works == 0 || MenuRules.ShowsAllWorks;
            new WorksCard(card, works).Fill();
        }
        CenterOn(_cards[Career.Playing.Works], ThisLaunch.Now.HasSeenWorks ? AtOnce : speedForCenter);
        ThisLaunch.Now.HasSeenWorks = true;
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
        CenterOn(card, speedForCenter);
        foreach (TweenAlpha tween in Fades())
            tween.PlayForward();
    }

    /// <summary>Shows rays around the works that is being played: it has just been unlocked.</summary>
    public void PlayUnlockAnimation() => _cards[Career.Playing.Works]["front/tier_unlocked"].On = true;

    protected override void OnCreate()
    {
        _cards = [.. Node.Children];
        foreach (Node card in _cards)
        {
            card.Find<Button>("showreward").Pressed = _ => Flip(card, toBack: true);
            card.Find<Button>("hidereward").Pressed = _ => Flip(card, toBack: false);
        }
    }

    protected override void OnStep()
    {
        foreach (Node card in _cards)
            Stand(card);
    }

    IEnumerable<TweenAlpha> Fades() => _cards.SelectMany(card => card.All<TweenAlpha>(off: true));

    static void Flip(Node card, bool toBack)
    {
        if (toBack)
            CardTurn.Play([card["front"]], [card["back"]], eSoundName.X5_sfx_power_card_unflip_button);
        else
            CardTurn.Play([card["back"]], [card["front"]], eSoundName.X5_sfx_power_card_flip_button);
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
    public void CenterOn(Node target, float strength)
    {
        if (Scroll.Node.Get<Panel>()?.Shown is not { } window || !Matrix4x4.Invert(Scroll.Node.Parent!.Matrix, out Matrix4x4 back))
            return;

        float way = (window.Low.X + window.High.X) / 2 - target.World.X;
        Scroll.SpringTo(Scroll.Node.Position + Vector3.TransformNormal(Vector3.UnitX * way, back), strength);
    }
}
