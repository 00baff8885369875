using System.Numerics;

namespace Clankdown.Compatibility;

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
