using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older operations on the fight's input.</summary>
public static class InputOperations
{
    extension(BasicGesturesSample hands)
    {
        public swipeDir GetSwipeDirection(Vector2 way) =>
            Math.Abs(way.X) > Math.Abs(way.Y) ? way.X > 0 ? swipeDir.Right : swipeDir.Left
            : way.Y > 0 ? swipeDir.Up : swipeDir.Down;

        // free for experiments
        public ref string m_debugText => ref App.State<Trial>().Text;
        public ref Node? doubleTapObject => ref App.State<Trial>().Tapped;
        public ref Node? dragObject => ref App.State<Trial>().Dragged;
    }

    extension(QTEAnalyser it)
    {
        public void AddQTE(QTEStructure qte)
        {
            if (qte.m_QTEKey is not ("" or QTEStructure.NoEvent))
                it.m_QTECollectoin.Add(qte.m_QTEKey, qte);
        }
    }

    sealed class Trial
    {
        public string Text = "";
        public Node? Tapped, Dragged;
    }
}
