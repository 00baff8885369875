using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Turns a card over: one face folds up, then the other opens.</summary>
public sealed class FlipCard : Component
{
    Node m_transOpen = null!, m_transFlip = null!;
    float m_fCardFlipSpeed;

    public eFlipState CardFlipState { get; private set; } = eFlipState.CLOSED;

    public bool IsCardFlipping => CardFlipState is eFlipState.CLOSING or eFlipState.OPENING;

    /// <param name="duration">Seconds that each of the two faces takes.</param>
    public void FlipCardClosed(float duration) => (CardFlipState, m_fCardFlipSpeed) = (eFlipState.CLOSING, 1 / duration);

    /// <param name="duration">Seconds that each of the two faces takes.</param>
    public void FlipCardOpen(float duration) => (CardFlipState, m_fCardFlipSpeed) = (eFlipState.OPENING, 1 / duration);

    protected override void OnCreate() => (m_transOpen, m_transFlip) = (Node["card_open"], Node["card_flipped"]);

    protected override void OnStep()
    {
        if (CardFlipState == eFlipState.CLOSING && Turn(m_transOpen, m_transFlip))
            CardFlipState = eFlipState.CLOSED;
        else if (CardFlipState == eFlipState.OPENING && Turn(m_transFlip, m_transOpen))
            CardFlipState = eFlipState.OPEN;
    }

    /// <summary>True in the step that finds the second face open.</summary>
    bool Turn(Node folding, Node opening)
    {
        float way = m_fCardFlipSpeed * Clock.Game.Step;
        if (folding.Scale.X > 0)
        {
            SetWidth(folding, folding.Scale.X - way);
            return false;
        }
        SetWidth(folding, 0);
        bool isOpen = opening.Scale.X >= 1;
        SetWidth(opening, isOpen ? 1 : opening.Scale.X + way);
        return isOpen;
    }

    static void SetWidth(Node face, float width) => face.Scale = new Vector3(width, 1, 1);
}
