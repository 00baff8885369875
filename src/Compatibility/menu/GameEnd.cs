namespace Clankdown.Compatibility;

/// <summary>Plays the title once more, then leads back to the menu.</summary>
public sealed class GameEnd : Component
{
    const float Pause = 0.1f;

    protected override void OnStart() => After(Pause, PlayVideo);

    protected override void OnStep()
    {
        if (App.Current.Input.Released(Key.Escape))
            App.Current.Quit();
    }

    static void PlayVideo() => TitleVideo.Play(canBeSkipped: false, VideoPlayer.OpenMenu);
}
