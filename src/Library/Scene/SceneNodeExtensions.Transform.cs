/*
 * Gets, sets, adds to and resets the position, angles and scale of a node's Transform, whole or by
 * axis, and turns a node towards a target. One written member stands for a family: the first entry
 * of RepeatFor is the text as written, the others replace it, and two attributes on a member
 * multiply. The attribute on the class does the same for components, so a body can use only what
 * nodes and components share, such as Transform. No state is kept here.
 */
using System.Numerics;
using Velda.Engine;
// The type of self: these members exist for nodes and, under the same names, for components.
using Owner = Velda.Engine.SceneNode;

namespace DvkLibrary;

/// <summary>Reads and changes places, angles and scales as a whole or axis by axis.</summary>
[RepeatFor("SceneNodeExtensions Owner", "ComponentExtensions Component")]
public static partial class SceneNodeExtensions
{
    [RepeatFor("LocalPosition", "Position", "LocalScale", "EulerAngles", "LocalEulerAngles")]
    public static Vector3 GetLocalPosition(this Owner self) => self.Transform.LocalPosition;

    /// <summary>
    /// Nine getters come of this, three vectors times three axes, such as GetPositionY and
    /// GetLocalScaleZ.
    /// </summary>
    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    [RepeatFor("X", "Y", "Z")]
    public static float GetLocalPositionX(this Owner self) => self.Transform.LocalPosition.X;

    /// <summary>
    /// The singular EulerAngle also matches inside the property name EulerAngles, so the local
    /// variant reads LocalEulerAngles.
    /// </summary>
    [RepeatFor("EulerAngle", "LocalEulerAngle")]
    [RepeatFor("X", "Y", "Z")]
    public static float GetEulerAngleX(this Owner self) => self.Transform.EulerAngles.X;

    /// <summary>
    /// LocalEulerAngles is left out: ComponentExtensions has SetLocalEulerAngles with this
    /// signature written by hand, and a repeated one would clash with it.
    /// </summary>
    [RepeatFor("LocalPosition", "Position", "LocalScale", "EulerAngles")]
    public static void SetLocalPosition(this Owner self, Vector3 v) => self.Transform.LocalPosition = v;

    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void SetLocalPosition(this Owner self, float x, float y, float z) => self.Transform.LocalPosition = new Vector3(x, y, z);

    /// <summary>Keeps z.</summary>
    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void SetLocalPosition(this Owner self, Vector2 v) => self.SetLocalPosition(v.X, v.Y);

    /// <summary>Keeps z.</summary>
    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void SetLocalPosition(this Owner self, float x, float y) =>
        self.Transform.LocalPosition = new Vector3(x, y, self.Transform.LocalPosition.Z);

    /// <summary>
    /// The vector is read, changed in a copy and written back whole: (1, 2, 3) with x 5 becomes (5,
    /// 2, 3).
    /// </summary>
    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    [RepeatFor("X x", "Y y", "Z z")]
    public static void SetLocalPositionX(this Owner self, float x) =>
        self.Transform.LocalPosition = self.Transform.LocalPosition with { X = x };

    [RepeatFor("EulerAngle", "LocalEulerAngle")]
    [RepeatFor("X x", "Y y", "Z z")]
    public static void SetEulerAngleX(this Owner self, float x) => self.Transform.EulerAngles = self.Transform.EulerAngles with { X = x };

    /// <summary>
    /// For scales this adds and does not multiply: a scale of 1 plus 0.5 is 1.5, and plus 2 is 3.
    /// </summary>
    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void AddLocalPosition(this Owner self, Vector3 v) => self.Transform.LocalPosition += v;

    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void AddLocalPosition(this Owner self, float x, float y, float z) => self.Transform.LocalPosition += new Vector3(x, y, z);

    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void AddLocalPosition(this Owner self, Vector2 v) => self.Transform.LocalPosition += new Vector3(v, 0);

    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    public static void AddLocalPosition(this Owner self, float x, float y) => self.Transform.LocalPosition += new Vector3(x, y, 0);

    [RepeatFor("LocalPosition", "Position", "LocalScale")]
    [RepeatFor("X x", "Y y", "Z z")]
    public static void AddLocalPositionX(this Owner self, float x) => self.Transform.LocalPosition += new Vector3 { X = x };

    /// <summary>Turns the node by degrees about the world's axis.</summary>
    [RepeatFor("X x", "Y y", "Z z")]
    public static void AddEulerAngleX(this Owner self, float x) => self.Transform.Rotate(new Vector3 { X = x }, aboutOwnAxes: false);

    /// <summary>Turns the node by degrees about its own axis.</summary>
    [RepeatFor("X x", "Y y", "Z z")]
    public static void AddLocalEulerAngleX(this Owner self, float x) => self.Transform.Rotate(new Vector3 { X = x });

    /// <summary>
    /// LocalScale is not in the list, because its neutral value is one and not zero;
    /// ResetLocalScale sets that.
    /// </summary>
    [RepeatFor("LocalPosition", "Position", "EulerAngles", "LocalEulerAngles")]
    public static void ResetLocalPosition(this Owner self) => self.Transform.LocalPosition = Vector3.Zero;

    public static void ResetLocalScale(this Owner self) => self.Transform.LocalScale = Vector3.One;

    /// <summary>The product of the local scales from the node up to its root; rotations play no part.</summary>
    public static Vector3 GetGlobalScale(this Owner self)
    {
        // One is neutral for the product: local scales of 2, 0.5 and 3 on the way up give 3 on
        // that axis.
        var scale = Vector3.One;
        for (Transform? at = self.Transform; at is not null; at = at.Parent) scale *= at.LocalScale;
        return scale;
    }

    /// <summary>
    /// Walks up to the root on each call; for several axes, take GetGlobalScale once.
    /// </summary>
    [RepeatFor("X", "Y", "Z")]
    public static float GetGlobalScaleX(this Owner self) => self.GetGlobalScale().X;

    /// <summary>Points the node's forward axis at the target.</summary>
    public static void LookAt(this Owner self, Vector3 worldPosition, Vector3? worldUp = null) =>
        self.Transform.LookAt(worldPosition, worldUp);

    /// <inheritdoc cref="LookAt(Owner, Vector3, Vector3?)"/>
    public static void LookAt(this Owner self, Transform target, Vector3? worldUp = null) =>
        self.Transform.LookAt(target.Position, worldUp);

    /// <inheritdoc cref="LookAt(Owner, Vector3, Vector3?)"/>
    public static void LookAt(this Owner self, SceneNode target, Vector3? worldUp = null) => self.LookAt(target.Transform, worldUp);
}
