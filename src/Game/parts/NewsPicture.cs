namespace Clankdown.Game;

/// <summary>
/// Shows a picture that may still be loading. It is either downloaded, or drawn by the game from a description, with texts in the player's language.
/// </summary>
public sealed class NewsPicture : Component
{
    const float SecondsBetweenLooks = 0.5f;

    Func<Texture?>? _awaited;
    double _looked;

    /// <param name="find">Returns null while the picture is loading, and is then called again.</param>
    public void Show(Func<Texture?> find)
    {
        Texture? picture = find();
        _awaited = picture == null ? find : null;
        _looked = Clock.Real.Now;
        Show(picture);
    }

    protected override void OnStep()
    {
        if (_awaited is { } find && Clock.Real.Since(_looked) >= SecondsBetweenLooks)
            Show(find);
    }

    void Show(Texture? picture)
    {
        bool isDrawn = picture?.Sketch.Count > 0;
        if (Node.Get<Sprite>() is { } sprite)
            sprite.Picture = isDrawn ? null : picture?.Data;
        if (Node.Search("sketch") is not { } sketch)
            return;

        sketch.On = isDrawn;
        if (!isDrawn)
            return;

        if (sketch.Search("hue")?.Get<Sprite>() is { } ground && picture!.Sketch.TryGetValue("hue", out string? hue))
            ground.Color = Theme.Current.Color(hue);
        foreach (string name in new[] { "card", "art", "rival" })
            if (sketch.Search(name)?.Get<Sprite>() is { } art)
                art.Name = picture!.Sketch.GetValueOrDefault(name, "");
        foreach (string name in new[] { "title", "text" })
            if (sketch.Search(name)?.Get<Label>() is { } label)
                label.Term = picture!.Sketch.GetValueOrDefault(name, "");
    }
}
