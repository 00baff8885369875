namespace Clankdown.Tools;

/// <summary>
/// Finds controls that are cut off by the window's edge. Scrolling lists may be, and so may what closes a page by a tap beside it.
/// </summary>
static class EdgeCheck
{
    public static IEnumerable<string> Find(Node page)
    {
        ScreenBox screen = new(-Screen.Size / 2, Screen.Size / 2);
        return page.All<HitBox>()
            .Where(box => (box.Node.Get<Button>() != null || box.Node.Get<Toggle>() != null || box.Node.Get<Slider>() != null)
                && box.Node.Above<ScrollView>() == null)
            .Where(box => new ScreenBox(box.Shown.Low, box.Shown.High) is var shown
                && shown.High.Y - shown.Low.Y < Screen.Height && screen.Meets(shown) && !screen.Holds(shown))
            .Select(box => $"{ShownText.Path(box.Node)}: the window's edge cuts through it");
    }
}
