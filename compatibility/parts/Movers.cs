/*
 * Moves, fades and folds nodes a little on each step until they reach a goal. The three sliding
 * components share Translate.Toward, which lands exactly on the goal, so they can detect arrival
 * by plain equality. Translate and TranslateAndFade cover a fixed distance per step, while
 * TranslateItem and FlipCard scale theirs by game time. The latter two keep a state that their
 * public methods set and OnStep carries to its resting value.
 */
namespace Clankdown.Compatibility;

/// <summary>A pointer that slides to the side, vanishes, and begins anew.</summary>
public sealed class Translate : Component
{
    /// <summary>
    /// Speed is a distance per step, not per second: the shorter way of 5.3 takes 22 steps.
    /// </summary>
    const float Speed = 0.25f, Pause = 2, Way = 5.3f, LongWay = 7.6f;

    Vector3 _home, targetPoint;

    public void SetTranslate()
    {
        Node.World = _home;
        targetPoint = _home + Vector3.UnitX * (Node.Parent?.Name == "fullupgradebutton" ? LongWay : Way);
        Node.On = true;
    }

    /// <summary>
    /// Home and goal start out equal, so a node still at home on its first step vanishes at once,
    /// and the first slide begins after the pause.
    /// </summary>
    protected override void OnStart() => _home = targetPoint = Node.World;

    protected override void OnStep()
    {
        Node.World = Toward(Node.World, targetPoint, Speed);
        if (Node.World != targetPoint)
            return;

        Node.On = false;
        After(Pause, SetTranslate);
    }

    internal static Vector3 Toward(Vector3 from, Vector3 to, float most) =>
        Vector3.Distance(from, to) <= most ? to : from + Vector3.Normalize(to - from) * most;
}

/// <summary>Labels that drift to a point, fade there, and are put back.</summary>
public sealed class TranslateAndFade : Component
{
    const float Speed = 0.05f, FadePerSecond = 2;

    /// <summary>The texts in use; this one leaves the list at its end.</summary>
    public List<TranslateAndFade>? holder;

    Vector3 _home, targetPoint;
    float fadeFactor = 1;

    /// <summary>
    /// Starts again from home, even in the middle of a run. It leaves Node.On alone, although a
    /// finished run has switched the node off.
    /// </summary>
    public void SetTranslateEffect(Vector3 offset, float factor)
    {
        (Node.World, targetPoint) = (_home, _home + offset);
        SetFadeFactor(factor);
    }

    public void SetFadeFactor(float factor)
    {
        fadeFactor = factor;
        foreach (Label label in Node.All<Label>(off: true))
            label.Color = label.Color with { W = factor };
    }

    protected override void OnCreate() => _home = targetPoint = Node.World;

    protected override void OnStep()
    {
        Node.World = Translate.Toward(Node.World, targetPoint, Speed);
        if (Node.World != targetPoint)
            return;

        // Reached only once the node has arrived, so the fade follows the drift; from a factor of
        // 1 it lasts half a second.
        SetFadeFactor(fadeFactor - FadePerSecond * Clock.Game.Step);
        if (fadeFactor > 0)
            return;

        (Node.World, Node.On) = (_home, false);
        holder?.Remove(this);
    }
}

/// <summary>Slides its node out and back; a slide may be turned round on its way.</summary>
public sealed class TranslateItem : Component
{
    public Vector3 m_Vect3Fwd;
    public float m_fFwdTime = 1, m_fBkTime = 1;

    /// <summary>
    /// Home is where the node stood in OnStart; the start is where the present way begins, and
    /// SetNewTransition changes only the latter.
    /// </summary>
    Vector3 m_Vect3HomePos, m_Vect3StartPos;

    public TranslationState m_eTranslationState { get; private set; }

    /// <summary>Another way, from where the node stands now.</summary>
    public void SetNewTransition(Vector3 forward, float forwardTime, float backTime)
    {
        (m_Vect3Fwd, m_fFwdTime, m_fBkTime, m_eTranslationState) = (forward, forwardTime, backTime, TranslationState.START);
        m_Vect3StartPos = Node.Position;
    }

    /// <summary>
    /// At END there is nothing left to do; from any other state, including BK, the node heads
    /// forward from where it is.
    /// </summary>
    public void InvokeFwdTransition() => m_eTranslationState = m_eTranslationState == TranslationState.END ? TranslationState.END : TranslationState.FWD;
    public void InvokeBkTransition() => m_eTranslationState = m_eTranslationState == TranslationState.START ? TranslationState.START : TranslationState.BK;
    public void ResetToHomePosition() => (Node.Position, m_eTranslationState) = (m_Vect3HomePos, TranslationState.START);

    protected override void OnStart() => m_Vect3HomePos = m_Vect3StartPos = Node.Position;

    protected override void OnStep()
    {
        if (m_eTranslationState == TranslationState.FWD)
            Move(m_Vect3StartPos + m_Vect3Fwd, m_fFwdTime, TranslationState.END);
        else if (m_eTranslationState == TranslationState.BK)
            Move(m_Vect3StartPos, m_fBkTime, TranslationState.START);
    }

    void Move(Vector3 goal, float seconds, TranslationState arrived)
    {
        // The speed comes from the whole way, so a slide turned round early takes only its share
        // of the time: a way of 10 with 2 seconds moves 5 per second, and 4 of it take 0.8
        // seconds.
        Node.Position = Translate.Toward(Node.Position, goal, m_Vect3Fwd.Length() / seconds * Clock.Game.Step);
        if (Node.Position == goal)
            m_eTranslationState = arrived;
    }
}

/// <summary>Turns a card over: one face folds up, then the other opens. Each takes the given seconds.</summary>
public sealed class FlipCard : Component
{
    float m_fCardFlipSpeed;

    public eFlipState CardFlipState { get; private set; } = eFlipState.CLOSED;
    public bool IsCardFlipping => CardFlipState is eFlipState.CLOSING or eFlipState.OPENING;

    /// <summary>
    /// Only state and speed change here; the progress lies in the scales of the two faces, so a
    /// flip can be reversed halfway without a jump.
    /// </summary>
    public void FlipCardClosed(float duration) => (CardFlipState, m_fCardFlipSpeed) = (eFlipState.CLOSING, 1 / duration);
    public void FlipCardOpen(float duration) => (CardFlipState, m_fCardFlipSpeed) = (eFlipState.OPENING, 1 / duration);

    protected override void OnStep()
    {
        if (CardFlipState == eFlipState.CLOSING && Turn(Node["card_open"], Node["card_flipped"]))
            CardFlipState = eFlipState.CLOSED;
        else if (CardFlipState == eFlipState.OPENING && Turn(Node["card_flipped"], Node["card_open"]))
            CardFlipState = eFlipState.OPEN;
    }

    bool Turn(Node folding, Node opening)
    {
        float way = m_fCardFlipSpeed * Clock.Game.Step;
        // The second face waits until the first is fully folded. If card_open is at 0.4 when a
        // closing card is told to open, card_flipped is still at 0, so card_open grows on from
        // 0.4.
        if (folding.Scale.X > 0)
            folding.Scale = new(MathF.Max(0, folding.Scale.X - way), 1, 1);
        else
            opening.Scale = new(MathF.Min(1, opening.Scale.X + way), 1, 1);
        return opening.Scale.X >= 1 && folding.Scale.X <= 0;
    }
}

/// <summary>Where a card that turns over stands, and an item that slides back and forth.</summary>
public enum eFlipState { OPEN, CLOSING, CLOSED, OPENING }

/// <summary>
/// START and END are at rest; BK leads to START and FWD to END. START comes first, so it is the
/// state of a new TranslateItem.
/// </summary>
public enum TranslationState { START, FWD, END, BK }
