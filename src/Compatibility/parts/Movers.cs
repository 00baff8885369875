using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>A pointer that slides to the side, vanishes, and begins anew.</summary>
public sealed class Translate : Component
{
    const float Speed = 0.25f, Pause = 2, Way = 5.3f, LongWay = 7.6f;
    const string LongParent = "fullupgradebutton";

    Vector3 _home, targetPoint;

    public void SetTranslate()
    {
        Node.World = _home;
        targetPoint = _home + Vector3.UnitX * (Node.Parent?.Name == LongParent ? LongWay : Way);
        Node.On = true;
    }

    protected override void OnStart()
    {
        _home = targetPoint = Node.World;
        Rest();
    }

    protected override void OnStep()
    {
        Node.World = Toward(Node.World, targetPoint, Speed);
        if (Node.World == targetPoint)
            Rest();
    }

    internal static Vector3 Toward(Vector3 from, Vector3 to, float most) =>
        Vector3.Distance(from, to) <= most ? to : from + Vector3.Normalize(to - from) * most;

    void Rest()
    {
        Node.On = false;
        After(Pause, SetTranslate);
    }
}

/// <summary>Labels that drift to a point, fade there, and are put back.</summary>
public sealed class TranslateAndFade : Component
{
    const float Speed = 0.05f, FadePerSecond = 2;

    /// <summary>The texts in use; this one leaves the list at its end.</summary>
    public List<TranslateAndFade>? holder;

    Vector3 _home, targetPoint;
    float fadeFactor = 1;
    Label[] st = [];

    public void SetTranslateEffect(Vector3 offset, float factor)
    {
        Node.World = _home;
        targetPoint = _home + offset;
        SetFadeFactor(factor);
        Fade();
    }

    public void SetFadeFactor(float factor) => fadeFactor = factor;

    protected override void OnCreate() => _home = targetPoint = Node.World;

    protected override void OnStart() => st = [.. Node.All<Label>(off: true)];

    protected override void OnStep()
    {
        Node.World = Translate.Toward(Node.World, targetPoint, Speed);
        if (Vector3.Distance(Node.World, targetPoint) < Speed)
            FadeOut();
    }

    void FadeOut()
    {
        fadeFactor -= FadePerSecond * Clock.Game.Step;
        if (fadeFactor <= 0)
        {
            Node.World = _home;
            Node.On = false;
            holder?.Remove(this);
        }
        Fade();
    }

    void Fade()
    {
        foreach (Label label in st)
            label.Color = label.Color with { W = fadeFactor };
    }
}

/// <summary>Slides its node out and back; a slide may be turned round on its way.</summary>
public sealed class TranslateItem : Component
{
    public Vector3 m_Vect3Fwd;
    public float m_fFwdTime = 1, m_fBkTime = 1;

    Vector3 m_Vect3HomePos, m_Vect3StartPos;

    public TranslationState m_eTranslationState { get; private set; }

    Vector3 End => m_Vect3StartPos + m_Vect3Fwd;

    /// <summary>Another way, from where the node stands now.</summary>
    public void SetNewTransition(Vector3 forward, float forwardTime, float backTime)
    {
        (m_Vect3Fwd, m_fFwdTime, m_fBkTime, m_eTranslationState) = (forward, forwardTime, backTime, TranslationState.START);
        m_Vect3StartPos = Node.Position;
    }

    public void InvokeFwdTransition()
    {
        if (m_eTranslationState is TranslationState.START or TranslationState.BK)
            m_eTranslationState = TranslationState.FWD;
    }

    public void InvokeBkTransition()
    {
        if (m_eTranslationState is TranslationState.FWD or TranslationState.END)
            m_eTranslationState = TranslationState.BK;
    }

    public void ResetToHomePosition() => (Node.Position, m_eTranslationState) = (m_Vect3HomePos, TranslationState.START);

    protected override void OnStart() => m_Vect3HomePos = m_Vect3StartPos = Node.Position;

    protected override void OnStep()
    {
        if (m_eTranslationState == TranslationState.FWD)
            Move(m_Vect3Fwd / m_fFwdTime, End, TranslationState.END);
        else if (m_eTranslationState == TranslationState.BK)
            Move(-m_Vect3Fwd / m_fBkTime, m_Vect3StartPos, TranslationState.START);
    }

    void Move(Vector3 speed, Vector3 goal, TranslationState arrived)
    {
        Node.Position += speed * Clock.Game.Step;
        if (Vector3.Dot(speed, goal - Node.Position) <= 0)
            (Node.Position, m_eTranslationState) = (goal, arrived);
    }
}

/// <summary>How far an item that slides back and forth has come.</summary>
public enum TranslationState { START, FWD, END, BK }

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

/// <summary>Where a card that turns over stands.</summary>
public enum eFlipState { OPEN, CLOSING, CLOSED, OPENING }
