using System.Globalization;

namespace Clankdown.Game;

/// <summary>Screenshots of robots that the player shares with others.</summary>
public static class SharedPicture
{
    const string TimeInName = "yyyy-MM-dd_HH-mm-ss";

    /// <summary>Saves a picture of a robot to the player's pictures folder. Each robot counts once for the achievement.</summary>
    public static void Save(eRobotCardName robotName, byte[] imageBytes)
    {
        string time = Clock.Wall.GetLocalNow().ToString(TimeInName, CultureInfo.InvariantCulture);
        string name = FileName(robotName.Name);
        string file = Path.Combine(App.Current.Host.Pictures, $"{name}_{time}.png");
        bool isPosted = imageBytes.Length > 0 && TryWrite(file, imageBytes);       // without a window, there is no picture
        if (isPosted)
        {
            Saved.Stats.NotePicture(robotName);
            AchievementReports.TellProgress();
        }
        if (MainMenuContoller.Instance?.Page is not ShowCaseScreen)
            return;

        if (isPosted)
            PopUpController.Note("fb_img_post_success_heading", $"{Texts.Of("fb_img_posted")}\n\n{Whereabouts(file)}");
        else
            PopUpController.Note("fb_img_post_failed_heading", Texts.Of("fb_img_post_failed"));
    }

    static bool TryWrite(string file, byte[] imageBytes)
    {
        try
        {
            SafeFile.Write(file, imageBytes);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} cannot be written: {e.Message}");
            return false;
        }
    }

    /// <summary>The file's name and its two nearest folders. The whole path would be too long for a message.</summary>
    static string Whereabouts(string file)
    {
        string? folder = Path.GetDirectoryName(file);
        string? above = Path.GetDirectoryName(folder);
        return $"{Path.GetFileName(above)} / {Path.GetFileName(folder)}\n{Path.GetFileName(file)}";
    }

    /// <summary>A robot's name may contain characters that are not allowed in file names.</summary>
    static string FileName(string name) =>
        string.Join(' ', name.ToUpperInvariant().Split(Path.GetInvalidFileNameChars(), StringSplitOptions.RemoveEmptyEntries));
}
