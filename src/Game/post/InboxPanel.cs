using System.Numerics;

namespace Clankdown.Game;

/// <summary>A row of the inbox: the sender, the contents, when it expires, and the button to open it.</summary>
public sealed class InboxPanel : Component
{
    const float SecondsBetweenTimes = 0.5f, SecondsToReload = 1;
    const int FlyingDepth = 102;
    const float NameScale = 1.5f, Raised = 18;

    static readonly Vector2 BuffNameRoom = new(100, 60), HelpedRoom = new(96, 36);
    static readonly Vector3 BuffNamePlace = new(0, -45, 0), HelpedPlace = new(0, -77, 0);

    InboxRewardScreen _screen = null!;
    public Parcel Parcel { get; private set; } = null!;
    double _written;

    Node Card => field ??= Node["card_holder"];       // found once: it flies away
    Node Collect => Node["collect_button"];
    Label TimeText => Node.Find<Label>("timer");

    /// <summary>The kind of the contents, and by how much their counter rises.</summary>
    public eRewardTypes Kind { get; private set; } = eRewardTypes.None;
    public int Amount { get; private set; }

    public void SetInboxReference(InboxRewardScreen screen, Parcel parcel)
    {
        _screen = screen;
        Parcel = parcel;
        Node.Find<Label>("inbox_name").Term = parcel.Title;
        Node.Find<Label>("inbox_description").Term = parcel.Text;
        Node["clock"].On = TimeText.Node.On = parcel.Until != null;
        WriteTime();
        ShowContents(parcel.Contents);
    }

    protected override void OnLateStep()
    {
        if (Collect.On && Parcel.TimeLeft < TimeSpan.Zero)
        {
            Collect.On = false;
            After(0, _screen.RefreshList);      // not now, as it destroys this row
        }
        else if (Clock.Real.Since(_written) > SecondsBetweenTimes)
            WriteTime();
    }

    void WriteTime()
    {
        TimeText.Text = Parcel.TimeLeft is { } left ? TimeLeft.Say(left) : "";
        _written = Clock.Real.Now;
    }

    void ShowContents(Gift contents)
    {
        (Kind, Amount) = (contents.Kind, contents.Amount);
        Node? card = contents.MakeCard(Card);
        if (card != null && Kind is eRewardTypes.RobotCard or eRewardTypes.SupportCard or eRewardTypes.Buff)
            Amount = 1;
        if (card != null && Kind == eRewardTypes.Buff)
        {
            card["buff_desc"].On = false;           // too small to read, so the name gets that room
            Enlarge(card.Find<Label>("buff_title"), BuffNameRoom, BuffNamePlace);
        }
        else if (card != null && Kind == eRewardTypes.SupportCard)
        {
            Enlarge(card.Find<Label>("apply_to"), HelpedRoom, HelpedPlace);
            foreach (Node above in (Node[])[card["percentage_value"], card.Search("card_icon")!.Parent!])
                above.Position += Vector3.UnitY * Raised;       // two lines need the room
        }
    }

    static void Enlarge(Label name, Vector2 room, Vector3 place)
    {
        name.Size = room;
        name.Wraps = true;
        name.Node.Scale = new(NameScale);
        name.Node.Position = place;
    }

    [Press("collect_button")]
    void OnCollectPressed()
    {
        if (_screen.isAnimating || !Parcel.Open())
            return;

        Collect.On = false;
        After(SecondsToReload, _screen.RefreshList);
        if (Amount < 1)
            return;

        Fly();
        _screen.CountUp(Kind, Amount);
    }

    /// <summary>The card leaves its row and shrinks on its way to the counter.</summary>
    void Fly()
    {
        TweenPosition flight = Card.Own<TweenPosition>();
        TweenScale shrinking = Card.Own<TweenScale>();
        flight.From = Card.World;
        flight.To = _screen.CounterOf(Kind).World;
        shrinking.From = Card.Scale;
        shrinking.To = Vector3.Zero;
        Card.MoveTo(_screen.clone_holder, keepWorld: true);
        Card.GetOrAdd<Panel>().Depth = FlyingDepth;
        flight.Finished = () => MenuSounds.Play(eSoundName.X5_sfx_reward_popup);
        Card.Replay();
    }
}
