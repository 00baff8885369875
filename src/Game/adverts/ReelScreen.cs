namespace Clankdown.Game;

/// <summary>Plays one short reel over everything else. Escape ends it early, and then it pays nothing.</summary>
public sealed class ReelScreen : Component
{
    const string Template = "screens/reel_screen", MenuCanvas = "2D UI";
    const string Sound = "Reel";
    const int Tunes = 3;
    const float Seconds = 7;

    Action<bool>? _ended;

    public static bool IsPlaying => App.Current.Top.All<ReelScreen>().Any();

    /// <param name="ended">Called once, with whether the player has watched the whole reel.</param>
    /// <param name="currency">What it pays: the name of an <see cref="eRewardTypes"/>, or another name from reels.csv; empty if it pays nothing.</param>
    public static void Play(string currency, int quantity, Action<bool> ended)
    {
        ReelScreen reel = Content.MakePart(Template, Node.Named(MenuCanvas)).Add<ReelScreen>();
        reel.Begin(Prize(currency, quantity), ended);
    }

    protected override void OnStep()
    {
        if (App.Current.Input.Released(Key.Escape))
            End(isSeen: false);
    }

    void Begin(string prize, Action<bool> ended)
    {
        _ended = ended;
        int number = Variety.OneOf(Texts.Count("ui_advert_{0}_name"));
        Sounds.Music.Paused = true;
        Sounds.Play($"reel_{number % Tunes}");
        Node.Find<Sprite>("picture").Name = $"advert-{number}";
        Node.Find<Label>("shop").Term = $"ui_advert_{number}_name";
        Node.Find<Label>("text").Term = $"ui_advert_{number}_text";
        Node.Find<Label>("end").Term = $"ui_advert_{number}_end";
        Node.Find<Label>("prize").Text = prize;
        Run(UntilTheEnd());
    }

    IEnumerable<Wait> UntilTheEnd()
    {
        yield return Wait.RealSeconds(Seconds);
        End(isSeen: true);
    }

    void End(bool isSeen)
    {
        Sounds.Stop(Sound);
        Sounds.Music.Paused = false;
        Node.Destroy();
        _ended!(isSeen);
    }

    static string Prize(string currency, int quantity) => currency switch
    {
        nameof(eRewardTypes.GoldPoint) => Currency.Gold(quantity),
        nameof(eRewardTypes.DigiPoint) => Currency.DigiPoints(quantity),
        nameof(eRewardTypes.EnergyCard) => Currency.Energy(quantity),
        nameof(eRewardTypes.SupportCard) => Texts.Of("support_card_text"),
        nameof(eRewardTypes.Buff) => Texts.Of("buff_text"),
        "Exhibition" => Texts.Of("daily_exhibition"),
        "" => "",
        _ => Texts.Of("ui_double_it"),
    };
}
