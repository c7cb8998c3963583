namespace Zendria.Engine.Scenes;

/// <summary>A place in the world. Scale is exact as long as no turned object stands below an unevenly scaled one.</summary>
public readonly record struct Pose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
