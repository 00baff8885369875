namespace Clankdown.Compatibility;

/// <summary>Tells how it all began, then opens the menu.</summary>
public sealed class ComicIntro : Component
{
    protected override void OnStart()
    {
        Prefs.Set("isFirstLaunch", "1");
        TitleVideo.Play(canBeSkipped: true, VideoPlayer.OpenMenu);
    }
}
