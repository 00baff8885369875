using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for parts of pages.</summary>
[EditorBrowsable(Never)]
public static class PartNames
{
    extension(AssetBundles)
    {
        [EditorBrowsable(Never)] public static T? LoadResource<T>(string path) where T : class => Content.Load<T>(path);
    }

    extension(Globals)
    {
        [EditorBrowsable(Never)] public static void PlayRobotTranslationSounds(string name) => Sounds.Play("Robot_Translation", name);

        /// <summary>Seasonal decoration of the fight's display; there is none.</summary>
        [EditorBrowsable(Never)] public static void EnableDisable2DChristmaxDecoration(Node parent) { }

        [EditorBrowsable(Never)] public static string GetConcatenatedStrings(string first, string second) => first + second;
    }

    extension(CustomRealTimer)
    {
        [EditorBrowsable(Never)] public static float getCustomRealTime => CustomRealTimer.m_realTimer;
    }

    extension(TweenCircularFill it)
    {
        [EditorBrowsable(Never)] public void DisableParent() => it.Node.Parent!.On = false;
    }

    extension(SwipeController it)
    {
        [EditorBrowsable(Never)] public eSwipeState GetSwipeState() => it.SwipeState;
    }

    extension(FtueController lessons)
    {
        [EditorBrowsable(Never)] public void LoadOnLaunch() => Course.Now.LoadOnLaunch();
    }

    extension(DropDownNotificationConroller)
    {
        [EditorBrowsable(Never)] public static DropDownNotificationConroller Init() => DropDownNotificationConroller.Instance;
    }

    extension(CircularProgressBar it)
    {
        /// <param name="percentage">0 to 100.</param>
        [EditorBrowsable(Never)] public void UpdateProgressBar(float percentage) => it.fillSprite!.Fill = percentage / 100;
    }

    extension(CustamizeProgressBar it)
    {
        /// <param name="value">0 to 1.</param>
        [EditorBrowsable(Never)] public void UpdateProgressBar(float value) => it.fillSprite!.Fill = value;
    }

    extension(FadeInOut it)
    {
        [EditorBrowsable(Never)] public void SetTransparent() => it.Show(0);
    }

    extension(TweenCounter it)
    {
        [EditorBrowsable(Never)] public void SetCurrentValueToStart() => it.Write(it.from);
    }

    extension(DealerCameraController it)
    {
        [EditorBrowsable(Never)] public void ContinueCameraController() => (it.m_fAngularSpeedHorz, it.m_fAngularSpeedVert) = (OrbitController.Round, 0);
    }

    extension(ShowcaseSpecialCamera it)
    {
        /// <summary>The showcase itself ends the flight.</summary>
        [EditorBrowsable(Never)] public void DeviceBackKeyPressed() { }
    }
}
