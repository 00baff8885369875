namespace Clankdown.Game;

/// <content>Photo mode: a picture of the robot as the player has turned it, with the game's name instead of buttons and prices.</content>
public sealed partial class ShowCaseScreen
{
    bool isTakingSnap;

    [Press("camra_btn")]
    void CameraButtonPressed()
    {
        PlayTap();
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
        if (isRobotCreated && picture.IsCompletedSuccessfully)
            Share(m_RobotName, picture.Result);
    }

    void ShowLogo(bool isPictured)
    {
        m_Topleft["BackButton"].On = m_BottomRight.On = m_TopRight.On = !isPictured;
        m_Topleft["game_logo"].On = isPictured;
    }

    /// <summary>Pins the picture up. A player who is not in the visitors' book yet signs it with the first picture.</summary>
    static void Share(eRobotCardName robot, byte[] picture)
    {
        if (!FacebookLogin.IsAutherizeForPublish)
            FacebookLogin.instance.Login();
        FacebookLogin.instance.FacebookImagePosting(robot, picture);
    }
}
