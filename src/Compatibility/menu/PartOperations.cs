using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older operations on parts of pages.</summary>
public static class PartOperations
{
    extension(FtueMenu hints)
    {
        public void ActivateHandAnimInPrefight(Vector3 place)
        {
            Node hand = hints.Node[FtueMenu.HandBeforeFight];
            (hand.World, hand.On) = (place, true);
        }
    }

    extension(NativeIndicator it)
    {
        public void SetText(string text)
        {
            if (it.IsCreated("show"))
                it.Text = text;
        }
    }
}
