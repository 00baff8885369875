using System.Numerics;

namespace Clankdown.Compatibility;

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
