namespace Clankdown.Game;

/// <summary>Shows a <see cref="Poster"/>, or as much of it as its layout has room for.</summary>
public sealed class NewsPicture : Component
{
    public void Show(Poster poster)
    {
        Node sketch = Node["sketch"];
        sketch.Search("hue")?.Own<Sprite>().Color = Theme.Current.Color(poster.Colour);
        sketch.Search("card")?.Own<Sprite>().Name = poster.Card;
        sketch.Search("art")?.Own<Sprite>().Name = poster.Art;
        sketch.Search("rival")?.Own<Sprite>().Name = poster.Rival;
        sketch.Search("title")?.Own<Label>().Term = poster.Title;
        sketch.Search("text")?.Own<Label>().Term = poster.Text;
    }
}
