/*
 * Checks what the drawing side remembers about nodes between pictures: a destroyed button must
 * become free for the garbage collector, and a node that grows again must get its new scale
 * without delay.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Clankdown.Desktop.Interface;

namespace Clankdown.Tests;

public sealed class InterfaceViewTests : EngineTest
{
    const int ManyPictures = 1300;

    [Fact]
    public void A_button_that_left_under_the_pointer_is_not_kept()
    {
        using InterfaceView view = new(App, isDry: true);
        WeakReference button = HoverAndDestroy(view);
        // Moves the pointer off the place where the button was, so that the input has a reason to
        // let go of it too.
        App.Step(new(new Vector2(300, 0)));
        for (int picture = 0; picture < ManyPictures; picture++)
            view.Draw(1280, 720);
        GC.Collect();

        Assert.False(button.IsAlive);
    }

    /// <summary>The next reward lies where the last one has shrunk away.</summary>
    [Fact]
    public void What_stands_there_large_again_is_drawn_sharp_at_once()
    {
        Scales scales = new();
        Node holder = new("holder") { Scale = new(0.1f) };
        // Lets the small scale settle, so that the large one meets a remembered value.
        for (int picture = 0; picture < 30; picture++)
            scales.Still(holder);
        holder.Scale = new(1.4f);

        Assert.Equal(1.4f, scales.Still(holder));
    }

    /// <summary>
    /// Kept out of line so that no local variable of the calling test still holds the node when the
    /// collector runs.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference HoverAndDestroy(InterfaceView view)
    {
        Node node = new("button");
        node.Add<HitBox>().Size = new(100, 100);
        node.Add<Button>();
        Run(1);
        App.Step(new(new Vector2(1, 0)));
        Assert.Same(node, App.Input.Hot);
        view.Draw(1280, 720);
        node.Destroy();
        Run(1);
        return new(node);
    }
}
