namespace Clankdown.Tools;

/// <summary>Finds controls that are cut off by the window's edge. Scrolling lists may be, and the large button around a page that closes it.</summary>
static class EdgeCheck
{
    public static IEnumerable<string> Find(Node page)
    {
        Area screen = new(-Screen.Size / 2, Screen.Size / 2);
        return page.All<HitBox>()
            .Where(box => (box.Node.Get<Button>() != null || box.Node.Get<Toggle>() != null || box.Node.Get<Slider>() != null)
                && box.Node.Above<ScrollView>() == null)
            .Where(box => IsCut(box.Shown))
            .Select(box => $"{ShownText.Path(box.Node)}: the window's edge cuts through it");

        bool IsCut(Area shown) => shown.High.Y - shown.Low.Y < Screen.Height && screen.Meets(shown) && !screen.Covers(shown);
    }
}
