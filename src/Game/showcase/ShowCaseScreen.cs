using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The showcase of one robot: seen from all sides, described, and for sale.</summary>
public sealed partial class ShowCaseScreen : BaseScreen<eRobotCardName>
{
    const float EyeHeight = 0.9f, RaisedEye = 0.4f, EffectMoment = 0.23f;

    /// <summary>A swipe turns the robot if it begins within these distances of its eyes, in metres.</summary>
    const float ReachAside = 1.5f, ReachUp = 2.5f, ReachDown = 1, ReachDownInFullScreen = 2;

    const string Effects = "effects/showcase/", EffectEnding = "_showcase";
    const string IconOfWhole = "full_screen_icon", IconOfHalf = "normal_screen_icon";

    static readonly Vector3 cameraNewPos = new(0, 0.4f, 3.5f);

    eRobotCardName _robotName = eRobotCardName.none;
    bool showPanels, isInFullSceen;
    bool isTakingSnap;

    Node Scene => field ??= App.Current.Top["Showcase"];
    Node RobotPos => Scene["Robot_Spawn"];
    Node EffectPosition => Scene["VFX_Spawn"];
    DealerCameraController CameraScript => Scene.Find<DealerCameraController>("showcase_camera");
    ShowcaseSpecialCamera Flight => Scene.Find<ShowcaseSpecialCamera>("spcam");
    Slide Left => Node.Find<Slide>("BL");
    Slide Right => Node.Find<Slide>("BR");
    Node ScreenButton => Node["ScreenToggleBtn"];

    /// <summary>Whether the price is visible and not moving.</summary>
    public bool ShowsPrice => !isInFullSceen && !Left.Enabled;

    bool IsSecret => RobotVisibility.IsSecret(_robotName);

    public override MenuParts Around => MenuParts.Nothing;

    protected override void OnCreate()
    {
        Flight.ShowcaseNormalCam = CameraScript.Node.Get<Camera>();
        LoginPanel.For(this, LoginButton.Name, Leave);
    }

    public static void Open(eRobotCardName robot) => MainMenuContoller.Open<ShowCaseScreen, eRobotCardName>(robot);

    protected override eRobotCardName Usual => Saved.Game.Team[0].m_eRobotName;

    public override void ShowScreen(eRobotCardName robot)
    {
        base.ShowScreen(robot);
        Scene.On = true;
        if (!m_MainMenuController.IsBack)
        {
            showPanels = m_MainMenuController.PageBehind is not UpgradeCardScreen;         // who owns it knows its price and values
            SetRobot(robot);
        }
        CameraScript.InitCameraController(RobotPos.World + Vector3.UnitY * EyeHeight, -ReachAside, -ReachDown, ReachAside, ReachUp);
        if (!showPanels)
        {
            CameraScript.RaiseLookAt(RaisedEye);
            CameraScript.Node.Position = cameraNewPos;
        }
        ShowPanels();
    }

    public override void HideScreen()
    {
        Scene.On = false;
        base.HideScreen();
    }

    public override void DeviceBackKeyPressed()
    {
        if (Flight.IsAnimationPlaying)
            Flight.StopAnimation();
        base.DeviceBackKeyPressed();
    }

    protected override Action? Dismiss => isInFullSceen && !Left.Enabled ? ToggleScreen : null;

    protected override void OnEnable()
    {
        Hear(Checkout.Bought, LeaveWithBought);
        Hear(PopUpController.Opened, _ => CameraScript.StopSwipeController());
        Hear(PopUpController.Closed, () => CameraScript.StartSwipeController());
    }

    [Press("BackButton")]
    public override void BackButtonPressed()
    {
        if (!Left.Enabled)          // the panels have stopped moving
            Leave();
    }

    void Leave()
    {
        DestroyRobotAndParticle();
        m_MainMenuController.PopScreen();
    }

    void SetRobot(eRobotCardName robot)
    {
        DestroyRobotAndParticle();
        _robotName = robot;
        RobotConfig config = new(new RobotCardInfo(robot), RobotPos);
        config.LoadShowcaseClip();
        if (IsSecret)
            config.HideSurface();
        LoadVFX(robot);
        if (showPanels)
            Flight.MakeCameraActive(robot);
        ResetPanels();
    }

    /// <summary>Shows the robot's own effect or the common one. It is paused in the middle and stays visible.</summary>
    void LoadVFX(eRobotCardName robot)
    {
        string own = robot + EffectEnding;
        string effect = EffectBook.Of(ContentFolder.Shipped).Has(own) ? own : "common" + EffectEnding;
        Content.Make(Effects + effect, EffectPosition);
        After(EffectMoment, PauseVFX);
    }

    void PauseVFX()
    {
        foreach (Particles effect in EffectPosition.All<Particles>())
            effect.Pause();
    }

    void DestroyRobotAndParticle()
    {
        Cancel(PauseVFX);
        RobotPos.Clear();
        EffectPosition.Clear();
    }

    /// <summary>Switches between the normal view and a closer one without panels.</summary>
    [Press("ScreenToggleBtn")]
    void ToggleScreen()
    {
        if (Left.Enabled)
            return;

        isInFullSceen = !isInFullSceen;
        CameraScript.rotateCamera = false;
        Left.Finished = FullScreenReached;
        Left.Play(isInFullSceen);
        Right.Play(isInFullSceen);

        Node camera = CameraScript.Node;
        TweenPosition step = camera.Own<TweenPosition>();
        Vector3 nearer = camera.Forward + camera.Up * RaisedEye;
        Vector3 to = isInFullSceen ? camera.Position + nearer : camera.Position - nearer;
        step.From = camera.Position;
        step.To = to with { Y = MathF.Max(to.Y, DealerCameraController.Lowest) };
        camera.Replay();
    }

    void FullScreenReached()
    {
        ScreenButton.Children[0].Own<Sprite>().Name = isInFullSceen ? IconOfHalf : IconOfWhole;
        CameraScript.RaiseLookAt(isInFullSceen ? RaisedEye : -RaisedEye);
        float reachDown = isInFullSceen ? ReachDownInFullScreen : ReachDown;
        CameraScript.ReDefineSwipeController(-ReachAside, -reachDown, ReachAside, ReachUp);
        CameraScript.rotateCamera = true;
    }

    /// <summary>After a purchase, leads back to the previous screen.</summary>
    void LeaveWithBought(ShopData.ShopItemData item, ePurchaseType way)
    {
        if (item.Robot == _robotName)
            NewRobotPresentation.Begin(_robotName, Node.Parent);
        DestroyRobotAndParticle();
        if (!MenuLesson.Did(Lesson.BuyRobot))
            m_MainMenuController.PopScreen();
    }


    // photo mode: takes a picture of the robot from the player's current view, with the game's name instead of buttons and prices

    [Press("camra_btn")]
    void CameraButtonPressed()
    {
        if (!isTakingSnap)
            Run(TakeScreenShot());
    }

    IEnumerable<Wait> TakeScreenShot()
    {
        isTakingSnap = true;
        ShowLogo(true);
        yield return Wait.Step;
        Task<byte[]> picture = App.Current.Host.TakePicture();
        yield return Wait.For(picture);
        ShowLogo(false);
        isTakingSnap = false;
        if (picture.IsCompletedSuccessfully)
            SharedPicture.Save(_robotName, picture.Result);
    }

    void ShowLogo(bool isPictured)
    {
        Node["BackButton"].On = Node["BottomRight"].On = Node["TopRight"].On = !isPictured;
        Node["game_logo"].On = isPictured;
    }
}
