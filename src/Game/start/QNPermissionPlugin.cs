namespace Clankdown.Game;

/// <summary>The title, which is the first scene. It stays until the player presses a key.</summary>
public sealed class QNPermissionPlugin : Component
{
    const string Opening = "TITLE";

    AnyKey _anyKey = null!;

    protected override void OnCreate()
    {
        _anyKey = Node["press_key"].Add<AnyKey>();
        _anyKey.TakesEscape = true;
        if (Career.IsComplete)
            Node.Find<Label>("subtitle").Term = "ui_subtitle_lit";
    }

    protected override void OnStart()
    {
        Sounds.Music.Play(Opening);
        Sounds.Expect("crowd_");     // it cheers in the opening
        ReelPauses.CountLaunch();
        Run(FadeIn());
        _anyKey.Offer(() => App.Current.Load("Trailer"));
    }

    IEnumerable<Wait> FadeIn()
    {
        while (!App.Current.Host.ShowsScene)
            yield return Wait.Step;
        Node["dark"].Replay();
    }
}
