using System.Numerics;

namespace Clankdown.Game;

/// <summary>The ladders of a works. Pressing one leads to its next fight; the foreman comments if it is still locked.</summary>
public sealed class LadderScreen : BaseScreen<int>
{
    const float SecondsToScroll = 0.5f;
    const float CardWidth = 273;            // half of a ladder's card and half of the foreman's
    const int Spacers = 2, MostWithoutSpacers = 4;      // let a long row scroll out from below the foreman's card

    Vector3 _rowStart;
    float _inset;

    Grid Row => Node.Find<Grid>("Grid_bottom");
    Node Boss => field ??= Node["Boss"];          // found once: its card gives it another name
    Node QuestInfo => Node["QuestInfoPanel"];

    TierTauntScreen Foreman => m_MainMenuController.Screen<TierTauntScreen>();

    /// <summary>The works whose ladders are shown, from 0.</summary>
    public int Works { get; private set; }

    public override MenuParts Around => MenuParts.Usual | MenuParts.Quests;

    protected override void OnCreate()
    {
        _rowStart = Row.Node.Parent!.Position;
        QuestInfo.On = false;
    }

    protected override int Usual => Career.Playing.Works;

    /// <param name="works">From 0.</param>
    public static void Open(int works) => MainMenuContoller.Open<LadderScreen, int>(works);

    public override void ShowScreen(int works)
    {
        base.ShowScreen(works);
        Works = works;
        QuestSystem.Instance.TurnTo(Works);
        ShowLadders(new CareerPlace(Works, 0).WorksInfo.m_iNoOfLadders);
        ShowIntro();
        QuestInfo.On = !Explained.Tasks;
        if (QuestInfo.On)
            Explained.Tasks = true;
        After(SecondsToScroll, ResetPosition);
    }

    public override void HideScreen()
    {
        Cancel(ResetPosition);
        Foreman.HideScreen();
        base.HideScreen();
    }

    [Press("info_bg")] public void QuestInfoClicked() => QuestInfo.On = false;

    protected override Type PageBefore => typeof(TierSelectScreen);

    protected override Action? Dismiss
    {
        get
        {
            if (Foreman.bTauntActive)
                return Foreman.CloseTaunt;

            return QuestInfo.On ? QuestInfoClicked : null;
        }
    }

    protected override void OnStep() => BeginBelowTitle();

    /// <summary>Keeps the ladders below the title, also in very wide windows and while the window is being resized.</summary>
    void BeginBelowTitle()
    {
        float inset = Node["TopLeft"].Position.X + Screen.Size.X / 2;
        Row.Node.Position += Vector3.UnitX * (inset - _inset);
        _inset = inset;
    }

    void ShowLadders(int count)
    {
        Row.Node.Clear();
        int inRow = Math.Max(1, count - 1);
        for (int ladder = 0; ladder < inRow; ladder++)
            new LadderCard(Content.MakePart("screens/parts/Ladder_1", Row.Node)).Fill(new(Works, ladder), LadderButtonClicked);
        int spacers = count > MostWithoutSpacers ? Spacers : 0;
        for (int i = 0; i < spacers; i++)
            Content.MakePart("screens/parts/Ladder_empty", Row.Node);
        BeginBelowTitle();
        Row.Reposition();

        Boss.On = count > 1;
        if (Boss.On)
            new LadderCard(Boss).Fill(new(Works, count - 1), LadderButtonClicked);
        Boss.Find<Sprite>("card_frame").Name = Foremen.GroundOf(Works);
        Boss.Find<Label>("BossName").Term = Foremen.NameOf(Works);

        Node.Find<Label>("select_circuit_title").Term = Foremen.NameOf(Works);
    }

    /// <summary>The foreman introduces itself, and later each new ladder, once. It greets a player who returns.</summary>
    void ShowIntro()
    {
        bool isNewest = Works == Career.Reached.Works;
        if (isNewest && Encounter.Meet(Works, over: [Node, m_MainMenuController.Bar.Node]) is { } film)
        {
            Foreman.Film = film;
            Foreman.ShowBottomTauntMsg("", Texts.Of($"tier_intro_{(eTiers)Works}"));
            Saved.Story.BeginTier(Works);         // it need not say this again on the page of all works
        }
        else if (isNewest && Saved.Story.BeginLadder(Works, Career.Reached.Ladder))
        {
            Foreman.ShowTauntMsg("", Texts.Of($"{(eTiers)Works}_intro_{(eLadders)Career.Reached.Ladder}"), Works);
        }
        else if (Greeting.Next(Works) is { } greeting)
        {
            Foreman.ShowTauntMsg("", Texts.Of(greeting), Works);
        }
    }

    void LadderButtonClicked(CareerPlace ladder)
    {
        if (ladder > Career.Reached)
            Foreman.ShowTauntMsg(Texts.Of("battle_lock"), Texts.Of($"locked_ladder_{(eTiers)Works}"), Works, isLocked: true);
        else if (Career.Playing.Fight != 0 && ladder != Career.Playing.LadderStart)
            AskToLeave(ladder);
        else
            Choose(ladder);
    }

    /// <summary>A ladder that was left half way starts again.</summary>
    void AskToLeave(CareerPlace ladder)
    {
        Node foreman = Content.MakePart("screens/parts/sentient_ai");
        foreman.Find<Sprite>("ground").Name = Foremen.GroundOf(Career.Playing.Works);
        foreman.Find<Sprite>("sign").Name = Foremen.SignOf(Career.Playing.Works);
        PopUpController.Show(new(Texts.Of("Warning_text"), Texts.Of($"leaving_current_progression_{(eTiers)Career.Playing.Works}"))
        {
            Buttons =
            [
                new(Texts.Of("yes_text"), Agrees: true, Press: () => Answer(leaves: true)),
                new(Texts.Of("no_text"), Press: () => Answer(leaves: false)),
            ],
            Picture = foreman,
        });

        void Answer(bool leaves)
        {
            CareerPlace before = Career.Playing;
            if (leaves)
                Choose(ladder);
            Statistics.Note("Prog_Lost_Pop", leaves ? "Yes" : "No", before, Career.Playing);
        }
    }

    void Choose(CareerPlace ladder)
    {
        Career.ChooseLadder(ladder);
        MainMenuContoller.Open<PreFightScreen>();
    }

    /// <summary>Scrolls to the ladder being played.</summary>
    void ResetPosition()
    {
        ScrollView view = Row.Node.Enclosing<ScrollView>();
        view.ResetPosition();
        float room = (Boss.World.X - Row.Node.World.X) / Node["Bottom"].Scale.X - CardWidth;
        int lastInView = (int)(room / Row.Cell.X);
        int hidden = Career.Playing.Ladder - lastInView;
        if (Works == Career.Playing.Works && hidden > 0 && !Career.Playing.IsOnLastLadder)
            view.SpringTo(_rowStart - Vector3.UnitX * (hidden * Row.Cell.X));
    }
}
