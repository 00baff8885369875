/*
 * Carries out one picture's worth of work per call to Look: the scene is read from the node tree,
 * then the troupe, the node effects, the effects and the interface follow it, and at last the
 * voices are sampled. Begin rebuilds these whenever App.Current is another app than at the last
 * call, so one instance can watch several fights in turn. Only the cache of robots is carried
 * over.
 */
using Clankdown.Art;
using Clankdown.Desktop.Interface;
using Clankdown.Desktop.Picture;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>Looks at the running game and listens to it as the window does for each picture, without a graphics card.</summary>
sealed class Onlooker : IDisposable
{
    const float Seconds = 1 / 60f;

    readonly LruCache<Robot> _robots = new(8, Cast.Robot, _ => { });
    SceneParts _scene = null!;
    FightEffects _effects = null!;
    Troupe _troupe = null!;
    NodeEffects _nodeEffects = null!;
    InterfaceView? _interface;
    App? _seen;

    public void Look()
    {
        if (_seen != App.Current)
            Begin();
        _scene.Read(App.Current.Top);
        _troupe.Follow(_scene, Seconds);
        // Further rounds pass zero seconds, so waiting for the robots adds no time to the picture,
        // however long it takes.
        while (!_troupe.IsComplete)         // workers read the robots
        {
            Thread.Sleep(1);
            _troupe.Follow(_scene, 0);
        }
        _nodeEffects.Follow(_scene);
        _effects.Step(Seconds);
        _interface!.Draw((int)App.Current.Host.Window.X, (int)App.Current.Host.Window.Y);
        foreach (Voice voice in Sounds.Listen())
            _ = (voice.Volume, voice.Side);
    }

    public void Dispose() => _interface?.Dispose();

    void Begin()
    {
        _seen = App.Current;
        _interface?.Dispose();
        _interface = new(_seen, isDry: true);
        _scene = new();
        _effects = new(EffectBook.Of(ContentFolder.Shipped));
        _troupe = new(ContentFolder.Shipped, _robots, _effects);
        _nodeEffects = new(ContentFolder.Shipped, _effects, _troupe);
    }
}
