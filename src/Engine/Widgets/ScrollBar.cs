namespace Clankdown.Engine;

/// <summary>Shows beside a vertical list how much of it is visible, and where. Its child is the thumb.</summary>
public sealed class ScrollBar : Component
{
    public ScrollView? View { get; set; }

    protected internal override void OnLateStep()
    {
        if (View is not { Alive: true } view || Node.Get<LayoutBox>() is not { } track || Node.Children[0].Get<Sprite>() is not { } lit)
            return;

        (float first, float share) = view.Seen;
        lit.Size = lit.Size with { Y = share * track.Size.Y };
        lit.Node.Position = lit.Node.Position with { Y = (0.5f - first - share / 2) * track.Size.Y };
    }
}
