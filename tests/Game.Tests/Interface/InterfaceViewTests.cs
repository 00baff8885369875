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
        App.Step(new(new Vector2(300, 0)));
        for (int picture = 0; picture < ManyPictures; picture++)
            view.Draw(1280, 720);
        GC.Collect();

        Assert.False(button.IsAlive);
    }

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
