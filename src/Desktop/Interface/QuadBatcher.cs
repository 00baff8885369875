using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>Sprite batching: sends the quads to the graphics card with as few changes of texture as their order allows.</summary>
sealed class QuadBatcher : IDisposable
{
    const int QuadMode = 7;                                // RL_QUADS

    readonly Buffers _buffers = new();
    readonly List<(DrawBatch First, DrawBatch Last)> _strokes = [];

    public void Draw(IReadOnlyList<DrawBatch> runs)
    {
        _buffers.Begin();
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();                     // mirrored quads have the opposite winding
        Rlgl.DisableDepthTest();
        Gather(runs);
        Area? window = null;
        foreach ((DrawBatch first, _) in _strokes)
        {
            if (first.Window is { } next && next != window)
                Raylib.BeginScissorMode((int)next.Low.X, (int)next.Low.Y, (int)next.Size.X, (int)next.Size.Y);
            else if (first.Window == null && window != null)
                Raylib.EndScissorMode();
            window = first.Window;
            for (DrawBatch? run = first; run != null; run = run.Next)
                Draw(run);
        }
        if (window != null)
            Raylib.EndScissorMode();
        Raylib.EndBlendMode();
        Rlgl.EnableBackfaceCulling();
        _buffers.End();
    }

    public void Dispose() => _buffers.Dispose();

    /// <summary>
    /// Joins batches with the same texture, as each change of texture costs as much as a hundred quads. A batch is drawn earlier if it overlaps nothing in between.
    /// </summary>
    void Gather(IReadOnlyList<DrawBatch> runs)
    {
        _strokes.Clear();
        foreach (DrawBatch run in runs)
        {
            run.Next = null;
            int place = PlaceFor(run);
            if (place < 0)
            {
                _strokes.Add((run, run));
                continue;
            }
            (DrawBatch first, DrawBatch last) = _strokes[place];
            last.Next = run;
            _strokes[place] = (first, run);
        }
    }

    /// <summary>The index of the stroke that a batch can join, or -1.</summary>
    int PlaceFor(DrawBatch run)
    {
        for (int i = _strokes.Count - 1; i >= 0; i--)
        {
            if (_strokes[i].First.Matches(run.Texture, run.Window))
                return i;
            for (DrawBatch? drawn = _strokes[i].First; drawn != null; drawn = drawn.Next)
                if (drawn.Area.Touches(run.Area))
                    return -1;
        }
        return -1;
    }

    static void Draw(DrawBatch run)
    {
        Rlgl.SetTexture(run.Texture);
        Rlgl.Begin(QuadMode);
        foreach (ref readonly Corner corner in run.Corners)
        {
            Rlgl.Color4f(corner.Color.X, corner.Color.Y, corner.Color.Z, corner.Color.W);
            Rlgl.TexCoord2f(corner.U, corner.V);
            Rlgl.Vertex2f(corner.X, corner.Y);
        }
        Rlgl.End();
        Rlgl.SetTexture(0);
    }
}
