namespace Vyr.Engine;

/// <summary>What a camera wipes away before it draws.</summary>
public enum CameraClear
{
    /// <summary>Everything, with the camera's sky.</summary>
    Sky,

    /// <summary>Everything, with one colour.</summary>
    Color,

    /// <summary>Only distances: its picture lies on those of the cameras before it.</summary>
    Depth,

    /// <summary>Nothing: it draws into the world of the camera before it.</summary>
    Nothing,
}
