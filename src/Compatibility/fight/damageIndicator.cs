using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Labels that drift away together and fade.</summary>
public sealed class damageIndicator : Component
{
    public float m_fDisplayDuration;
    public Vector3 m_Vect3_TranslateDirn;
    public float m_fDistance;
    public float m_fElapsedTime;
    public Vector3 m_Vect3TranslateVelocity;
    public float m_fFadeRate;
    public Label[] st = [];

    /// <summary>Has to be called before the first step.</summary>
    public void InitTranslateFadeParams(float distance, float seconds, float x, float y, float z)
    {
        (m_fDistance, m_fDisplayDuration, m_fElapsedTime) = (distance, seconds, 0);
        m_Vect3_TranslateDirn = new Vector3(x, y, z);
        m_Vect3TranslateVelocity = m_Vect3_TranslateDirn * distance / seconds;
        st = [.. Node.All<Label>(off: true)];
        m_fFadeRate = st.Length > 0 ? st.Max(label => label.Color.W) / seconds : 0;
    }

    protected override void OnStep()
    {
        if (m_fElapsedTime >= m_fDisplayDuration)
            Node.Destroy();
        else
            translateAndFadeOut();
        m_fElapsedTime += Clock.Game.Step;
    }

    void translateAndFadeOut()
    {
        Node.World += m_Vect3TranslateVelocity * Clock.Game.Step;
        foreach (Label label in st)
            label.Color -= Vector4.UnitW * (m_fFadeRate * Clock.Game.Step);
    }
}
