using System.Numerics;

namespace Clankdown.Game;

/// <content>The carousel: cards stand in a shallow arc, move to the middle and turn over.</content>
public sealed partial class AnimateCards_1
{
    const float Eye = 2000;                                    // distance of the viewer from the cards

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
        if (scrollView.Node.Get<Panel>()?.Shown is not { } window || !Matrix4x4.Invert(scrollView.Node.Parent!.Matrix, out Matrix4x4 back))
            return;

        float way = (window.Low.X + window.High.X) / 2 - target.World.X;
        scrollView.SpringTo(scrollView.Node.Position + Vector3.TransformNormal(Vector3.UnitX * way, back), strength);
    }
}
