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
