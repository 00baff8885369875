using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>A plain label with the percentage of a special's quick-time event.</summary>
public sealed class QTETextManager : Component
{
    const float Grows = 0.1f, Shrinks = 0.3f, Stays = 1;
    const int Percent = 100;

    Label? m_strQTEText;
    string typeText = "";
    bool bStartUpdating;

    protected override void OnCreate() => m_strQTEText = Node.Get<Label>();

    protected override void OnEnable()
    {
        SpecialPowerMeter.OnSpecialQTEStarted += OnSpecialQTEStarted;
        SpecialPowerMeter.OnSpecialQTEStopped += OnSpecialQTEStopped;
    }

    protected override void OnDisable()
    {
        SpecialPowerMeter.OnSpecialQTEStarted -= OnSpecialQTEStarted;
        SpecialPowerMeter.OnSpecialQTEStopped -= OnSpecialQTEStopped;
    }

    protected override void OnStep()
    {
        if (!bStartUpdating || QTEventManager.Instance.InputPercentage <= 0)
            return;

        m_strQTEText?.Text = $"{(int)(QTEventManager.Instance.InputPercentage * Percent)} % {typeText}";
        if (Node.Get<TweenScale>() is not { Enabled: true } && Node.Scale != Vector3.One)
            Node.ScaleTo(1, Grows);
    }

    void OnSpecialQTEStarted(eQTEType type)
    {
        typeText = Texts.Of(type == eQTEType.DEFENCE_QTE ? "defence_text" : "damage_text");
        bStartUpdating = true;
        Node.Scale = Vector3.Zero;
    }

    void OnSpecialQTEStopped(string key)
    {
        bStartUpdating = false;
        Node.Scale = Vector3.One;
        Node.ScaleTo(0, Shrinks, Stays);
    }
}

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

/// <summary>A place for lessons in the fight; it only stands there.</summary>
public sealed class IngameTutorialScreen : BaseScreen, IScreen;
