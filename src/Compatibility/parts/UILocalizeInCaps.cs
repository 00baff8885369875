namespace Clankdown.Compatibility;

/// <summary>Shows a term in capitals in the label beside it, in whatever language is on.</summary>
public sealed class UILocalizeInCaps : Component
{
    public string key { get; set; } = "";

    protected override void OnStart() => OnLocalize();

    protected override void OnEnable() => Texts.Changed += OnLocalize;

    protected override void OnDisable() => Texts.Changed -= OnLocalize;

    void OnLocalize()
    {
        if (Node.Get<Label>() is { } label)
            label.Text = Texts.Capitals(key);
    }
}
