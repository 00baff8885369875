/*
 * Changes two kinds of fight text step by step. QTETextManager listens to SpecialPowerMeter while
 * it is enabled, and writes the percentage between the start and stop events; a typeText that is
 * not empty is its sign that an event runs. damageIndicator gets its speed and fade rate once,
 * from InitTranslateFadeParams, and OnStep then moves, fades and finally destroys it.
 */
namespace Clankdown.Compatibility;

/// <summary>A plain label with the percentage of a special's quick-time event.</summary>
public sealed class QTETextManager : Component
{
    string typeText = "";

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
        // The cast cuts the decimals off: 0.456 is shown as 45 %.
        if (typeText != "")
            Node.Get<Label>()?.Text = $"{(int)(QTEventManager.Instance.InputPercentage * 100)} % {typeText}";
    }

    void OnSpecialQTEStarted(eQTEType type)
    {
        typeText = Texts.Of(type == eQTEType.DEFENCE_QTE ? "defence_text" : "damage_text");
        Node.Scale = Vector3.Zero;
        Node.ScaleTo(1, 0.1f);
    }

    void OnSpecialQTEStopped(string key)
    {
        // OnStep writes no more from here on, so the last percentage stays readable while the
        // label shrinks.
        typeText = "";
        Node.ScaleTo(0, 0.3f, 1);
    }
}

/// <summary>Labels that drift away together and fade.</summary>
public sealed class damageIndicator : Component
{
    public float m_fDisplayDuration, m_fDistance, m_fElapsedTime, m_fFadeRate;
    public Vector3 m_Vect3_TranslateDirn, m_Vect3TranslateVelocity;
    public Label[] st = [];

    /// <summary>Has to be called before the first step.</summary>
    public void InitTranslateFadeParams(float distance, float seconds, float x, float y, float z)
    {
        (m_fDistance, m_fDisplayDuration, m_fElapsedTime, m_fFadeRate) = (distance, seconds, 0, 1 / seconds);
        m_Vect3_TranslateDirn = new Vector3(x, y, z);
        // The direction's length counts: (0, 1, 0) over distance 2 in 0.5 seconds gives a speed of
        // 4, (0, 2, 0) gives 8.
        m_Vect3TranslateVelocity = m_Vect3_TranslateDirn * distance / seconds;
        st = [.. Node.All<Label>(off: true)];
    }

    protected override void OnStep()
    {
        // Without InitTranslateFadeParams both are 0, and the first step destroys the node.
        if (m_fElapsedTime >= m_fDisplayDuration)
            Node.Destroy();
        m_fElapsedTime += Clock.Game.Step;
        Node.World += m_Vect3TranslateVelocity * Clock.Game.Step;
        foreach (Label label in st)
            label.Color -= Vector4.UnitW * (m_fFadeRate * Clock.Game.Step);
    }
}
