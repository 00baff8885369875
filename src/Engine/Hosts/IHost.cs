using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What only the world outside the game can do.</summary>
public interface IHost
{
    Vector2 Window { get; }
    string Gpu { get; }
    string Folder { get; }
    bool FullScreen { get; set; }
    void OpenPage(Uri address);
    Task<byte[]> TakePicture(params Camera[] cameras);
    void Log(LogLevel level, string text);
}
