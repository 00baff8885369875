namespace Clankdown.Game;

/// <summary>Shows a picture of the news: an image, or one that the game draws from a description, with texts in the player's language.</summary>
public sealed class NewsPicture : Component
{
    public void Show(Texture? picture)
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
