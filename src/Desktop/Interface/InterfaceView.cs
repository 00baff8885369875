using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws the user interface over the 3D scene. Reads the game, never changes it.</summary>
public sealed class InterfaceView : IDisposable
{
    const int MostPages = 20;       // of the atlas, before it is cleared

    /// <summary>The frame budget for images that are shown for the first time. The rest appears in the next frames.</summary>
    static readonly TimeSpan TimeOut = TimeSpan.FromMilliseconds(8);

    readonly App _app;
    readonly bool _isDry;
    readonly Atlas _atlas;
    readonly DrawList _quads = new(), _unseen = new();
    readonly GlyphCache _letters;
    readonly SkinCache _cache;
    readonly TreePainter _tree, _ahead;
    readonly Queue<Node> _closed = [];                     // hidden pages, painted in advance, one at a time
    readonly FocusFrame _focus;
    readonly HintPlate _hint;
    readonly QuadBatcher? _batcher;                        // null in a dry run
    string _scene = "";
    Vector2 _size;
    bool _isFirst = true;

    /// <param name="isDry">A dry run: paints everything, but shows nothing and needs no window.</param>
    public InterfaceView(App app, bool isDry = false)
    {
        (_app, _isDry) = (app, isDry);
        _atlas = new Atlas(isDry);
        Theme theme = Theme.Current;
        DrawingBook drawings = new(theme);
        SkinBook skins = new();
        _letters = new(_atlas, drawings);
        _cache = new(_atlas, skins, drawings, theme);
        SpritePainter sprites = new(_quads, skins, _cache, drawings);
        _tree = Tree(_quads, sprites);
        _focus = new(_quads, sprites);
        _hint = new(_quads, sprites, new(_quads, _letters));
        _batcher = isDry ? null : new();
        _ahead = Tree(_unseen, new(_unseen, skins, _cache, drawings));

        TreePainter Tree(DrawList quads, SpritePainter sprites) => new(quads, sprites, new LabelPainter(sprites, new TextPainter(quads, _letters)));
    }

    /// <summary>Quads in the last frame.</summary>
    public int Quads => _quads.Count;

    /// <summary>Whether the last frame was complete.</summary>
    public bool IsComplete => _atlas.Waiting == 0 && _quads.IsWhole;

    /// <summary>The areas, in the interface's units, where robots can be seen: the interface fades there.</summary>
    public IReadOnlyList<Area> Bodies { set => _tree.Bodies = value; }

    /// <summary>Draws a frame of this size in pixels.</summary>
    public void Draw(int width, int height)
    {
        Gather(width, height);
        Send();
    }

    /// <summary>Collects what has to be drawn, and starts to paint new images; false if nothing has changed since the last frame.</summary>
    public bool Gather(int width, int height)
    {
        bool isNew = _scene != _app.Scene;
        if (isNew)
            BeginScene();
        if (_size.Y != height || _atlas.Pages > MostPages)
        {
            Forget();
            isNew = true;
        }
        if (isNew)
        {
            _closed.Clear();
            FindClosed(_app.Top);
        }
        (_scene, _size) = (_app.Scene, new(width, height));
        _quads.Begin();
        _tree.Draw(_app.Top, _size);
        _focus.Draw(_size);
        _hint.Draw(_size);
        _quads.End();
        return _atlas.Begin() || Finish(TimeSpan.Zero) || _quads.HasChanged();
    }

    /// <summary>Draws what was collected.</summary>
    public void Send()
    {
        Finish(_isDry || _isFirst ? null : TimeOut);
        _isFirst = false;
        _batcher?.Draw(_quads.Runs);
        _quads.Remember();
    }

    /// <summary>Warm-up for the next screen: paints a hidden page.</summary>
    public void Prepare(int width, int height)
    {
        _atlas.MakeRoom();
        if (_atlas.Waiting > 0 || !_closed.TryDequeue(out Node? page) || !page.Alive)
            return;

        _unseen.Begin();
        _ahead.Draw(page, new Vector2(width, height));
        _atlas.Begin();
    }

    public void Dispose()
    {
        _batcher?.Dispose();
        _atlas.Dispose();
    }

    bool Finish(TimeSpan? timeOut)
    {
        bool isNew = _atlas.Finish(timeOut);
        _quads.LeaveOutUnpainted();
        return isNew;
    }

    void BeginScene()
    {
        _tree.Forget();
        _ahead.Forget();
        if (Arenas.TryParse(_app.Scene, out _) || _app.Scene == nameof(Loading))
            Forget();
    }

    void FindClosed(Node above)
    {
        foreach (Node node in above.Children)
            if (!node.On && node.Get<BaseScreen>() != null)
                _closed.Enqueue(node);
            else
                FindClosed(node);
    }

    /// <summary>Clears the caches: their images only fit one height of the window, and after many screens most are no longer needed.</summary>
    void Forget()
    {
        _atlas.Clear();
        _letters.Clear();
        _cache.Clear();
    }
}
