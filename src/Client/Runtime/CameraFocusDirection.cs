namespace Vyr.Runtime;

/// <summary>The quarter from which a <see cref="TouchCamera"/> looks.</summary>
public enum CameraFocusDirection
{
    None = 0,
    WN = 1,
    EN = 2,
    ES = 3,
    WS = 4,
}
