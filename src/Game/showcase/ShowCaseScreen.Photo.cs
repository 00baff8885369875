namespace Clankdown.Game;

/// <content>Photo mode: takes a picture of the robot from the player's current view, with the game's name instead of buttons and prices.</content>
public sealed partial class ShowCaseScreen
{
    bool isTakingSnap;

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
        if (isRobotCreated && picture.IsCompletedSuccessfully)
            Share(_robotName, picture.Result);
    }

    void ShowLogo(bool isPictured)
    {
        m_Topleft["BackButton"].On = m_BottomRight.On = m_TopRight.On = !isPictured;
        m_Topleft["game_logo"].On = isPictured;
    }

    /// <summary>Shares the picture. A player who has not signed the visitors' book yet does so with the first one.</summary>
    static void Share(eRobotCardName robot, byte[] picture)
    {
        if (!VisitorsBook.IsSigned)
            VisitorsBook.Sign();
        SharedPicture.Save(robot, picture);
    }
}
