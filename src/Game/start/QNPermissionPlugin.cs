namespace Clankdown.Game;

/// <summary>The title, which is the first scene. It stays until the player presses a key. Meanwhile the next scene is prepared.</summary>
public sealed class QNPermissionPlugin : Component
{
    const string NextLevel = "Trailer", Opening = "TITLE";

    AnyKey _anyKey = null!;
    bool _isLit;

    protected override void OnCreate()
    {
        _anyKey = Node["press_key"].Add<AnyKey>();
        _anyKey.TakesEscape = true;
        if (Career.IsComplete)
            Node.Search<Label>("subtitle").Term = "ui_subtitle_lit";
    }

    protected override void OnStart()
    {
        Sounds.Music.Play(Opening);
        ReelPauses.CountLaunch();
        Run(OfferNextScene());
    }

    /// <summary>Fades in as soon as the scene is visible.</summary>
    protected override void OnStep()
    {
        if (_isLit || !App.Current.Host.ShowsScene)
            return;

        _isLit = true;
        Node["dark"].Replay();
    }

    IEnumerable<Wait> OfferNextScene()
    {
        yield return Wait.For(App.Current.Prepare(NextLevel));
        _anyKey.Offer(() => App.Current.Load(NextLevel));
    }
}
