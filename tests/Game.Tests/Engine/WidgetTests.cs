/*
 * Checks the widgets one by one: tweens, toggles, labels, sliders and grids. Most tests set up a
 * widget in code, let its listener write to the journal, and compare the journal with what should
 * have been told, in order and without repeats. Sixty steps make a second, which gives the step
 * numbers in the tween tests. Fade is the smallest tween there can be and just keeps the factor it
 * is shown.
 */
using System.Numerics;

namespace Clankdown.Tests;

public sealed class WidgetTests : WidgetTest
{
    [Fact]
    public void A_tween_ends_both_ways_and_its_listener_may_go_in_the_middle()
    {
        Fade fade = new Node().Add<Fade>();
        (fade.Enabled, fade.Duration, fade.Delay) = (false, 0.2f, 0.1f);
        fade.Reset();
        fade.Finished = Once;
        fade.PlayForward();
        Run(40);
        // Forward takes 6 steps of delay and 12 of fading, so it ends at 18. The way back has no
        // delay and takes 12 more, to 30.
        Assert.Equal("True@18 back@30", Journal);
        Assert.Equal(0, fade.Value);
        Assert.False(fade.Enabled);

        // Changes the listeners and starts the tween again while it is still telling that it
        // finished. The tween must not switch itself off after this call, or the way back would
        // not run.
        void Once()
        {
            Say($"{fade.Forward}@{Steps}");
            fade.Finished -= Once;
            fade.Finished += () => Say($"back@{Steps}");
            fade.Delay = 0;
            fade.PlayReverse();
        }
    }

    [Fact]
    public void A_tween_runs_in_a_pause_and_finishes_where_it_stood_already()
    {
        Clock.Game.Scale = 0;
        Fade fade = new Node().Add<Fade>();
        fade.Finished = () => Say(Steps);
        // The tween is at its start already, so going back has no way to go. It still tells its
        // end, in the first step and just once.
        fade.PlayReverse();
        Run(3);
        Assert.Equal("1", Journal);
    }

    [Fact]
    public void Of_a_group_the_others_go_off_first_and_each_tells()
    {
        Toggle a = Box("a").Add<Toggle>(), b = Box("b").Add<Toggle>();
        a.Group = b.Group = 1;
        a.Changed = b.Changed = toggle => Say($"{toggle.Node.Name}{(toggle.IsOn ? "+" : "-")}");
        a.IsOn = true;
        b.IsOn = true;
        // Setting the same value again tells nothing.
        b.IsOn = true;
        // Both boxes lie under this point. Nothing more is told, so the tap left b on: a toggle of
        // a group cannot be tapped off.
        Tap();
        Assert.Equal("a+ a- b+", Journal);
    }

    /// <summary>What a text is tinted with multiplies its gradient.</summary>
    [Fact]
    public void A_text_has_the_colours_of_its_style()
    {
        Vector4 amber = new(1, 0.7f, 0.2f, 1), rust = new(0.6f, 0.2f, 0.1f, 1);
        Label label = new Node().Add<Label>();
        foreach (Vector4 bottom in new[] { rust, amber })
        {
            label.Style = Theme.Current.Style("title") with { Top = amber, Bottom = bottom };
            // A label without a gradient counts as multiplied by one.
            var (first, last) = label.Gradient ?? (Vector4.One, Vector4.One);
            // The comparison is exact, so the split into tint and gradient must give the style's
            // colours back without a rounding error.
            Assert.Equal((amber, bottom), (label.Color * first, label.Color * last));
        }
    }

    [Fact]
    public void A_copied_text_looks_like_the_first()
    {
        Label label = new Node("row", App.Top).Add<Label>();
        (label.Text, label.Style) = ("Kettledrum", Theme.Current.Style("title"));
        Label copy = label.Node.Copy(App.Top).Get<Label>()!;
        Assert.Equal((label.Text, label.Style, label.Width), (copy.Text, copy.Style, copy.Width));
    }

    [Fact]
    public void A_slider_tells_a_new_value_also_from_code()
    {
        Slider slider = new Node().Add<Slider>();
        slider.Changed = value => Say(value);
        slider.Value = 0.5f;
        slider.Value = 0.5f;
        // Held to the upper end of the range, so the listener hears 1.
        slider.Value = 7;
        Assert.Equal("0.5 1", Journal);
    }

    [Fact]
    public void A_grid_leaves_no_place_for_what_is_off()
    {
        Grid grid = new Node("grid").Add<Grid>();
        (grid.Cell, grid.PerLine) = (new(10, 20), 2);
        foreach (string name in new[] { "a", "off", "gone", "b", "c" })
            new Node(name, grid.Node) { On = name != "off" };
        // No step runs between this and Reposition, so a destroyed child must lose its place at
        // once.
        grid.Node["gone"].Destroy();
        grid.Reposition();
        Vector3 first = grid.Node["a"].Position;
        Assert.Equal(new(10, 0, 0), grid.Node["b"].Position - first);
        // With two in a line, a and b fill the first and c begins the second. Y points up, so the
        // next line is 20 lower.
        Assert.Equal(new(0, -20, 0), grid.Node["c"].Position - first);
    }

    sealed class Fade : Tween
    {
        public float Value { get; private set; }

        protected override void Show(float factor) => Value = factor;
    }
}
