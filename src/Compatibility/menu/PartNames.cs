using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>What pages and their parts could be asked as well, and nobody asks.</summary>
public static class PartNames
{
    extension(AssetBundles)
    {
        public static T? LoadResource<T>(string path) where T : class => Content.Load<T>(path);
    }

    extension(Globals)
    {
        public static void PlayRobotTranslationSounds(string name) => Sounds.Play("Robot_Translation", name);

        /// <summary>Seasonal decoration of the fight's display; there is none.</summary>
        public static void EnableDisable2DChristmaxDecoration(Node parent) { }

        public static string GetConcatenatedStrings(string first, string second) => first + second;
    }

    extension(CustomRealTimer)
    {
        public static float getCustomRealTime => CustomRealTimer.m_realTimer;
    }

    extension(TweenCircularFill it)
    {
        public void DisableParent() => it.Node.Parent!.On = false;
    }

    extension(SwipeController it)
    {
        public eSwipeState GetSwipeState() => it.SwipeState;
    }

    extension(FtueMenu hints)
    {
        public void ActivateHandAnimInPrefight(Vector3 place)
        {
            Node hand = hints.Node[FtueMenu.HandBeforeFight];
            (hand.World, hand.On) = (place, true);
        }
    }

    extension(FtueController lessons)
    {
        public void LoadOnLaunch() => Course.Now.LoadOnLaunch();
    }
}
