/*
 * Flies an element of the leaving screen to the place of its counterpart on the next one, and then
 * returns it to where it belongs. The constructor records both poses, so it has to run before
 * LiftTo changes the parent. Move then sets poses between the two, and PutBack restores parent,
 * order and pose and shows the target again.
 */
namespace Zendria.Client.Ui;

public sealed partial class UIManager
{
    /// <summary>An element on its way from one screen to the place of another element on the next screen.</summary>
    private sealed class TransitioningItem
    {
        private readonly SceneObject _source;
        private readonly SceneObject _target;
        private readonly SceneObject? _originalParent;
        private readonly int _originalSiblingID;
        private readonly Vector2 _srcSizeDelta;
        private readonly Vector3 _srcLocalPosition;
        private readonly Quaternion _srcLocalRotation;
        /// <summary>
        /// Serves twice: Move starts from it and PutBack restores it.
        /// </summary>
        private readonly Vector3 _srcScale;
        private readonly Vector3 _srcPosition;
        private readonly Quaternion _srcRotation;
        private readonly Vector3 _dstScale;
        private readonly Vector3 _dstPosition;
        private readonly Quaternion _dstRotation;

        public TransitioningItem(SceneObject source, SceneObject target)
        {
            (_source, _target) = (source, target);
            (_originalParent, _originalSiblingID) = (source.Parent, source.SiblingIndex);
            var rect = source.Rect;
            (_srcSizeDelta, _srcLocalPosition, _srcLocalRotation) = (rect.SizeDelta, rect.LocalPosition, rect.LocalRotation);
            (_srcPosition, _srcScale, _srcRotation) = (rect.Position, rect.LocalScale, rect.Rotation);
            (_dstPosition, _dstScale, _dstRotation) = Measure(target);
        }

        public void LiftTo(SceneObject bridge)
        {
            // Read before the parent changes and set again afterwards, so that the element keeps
            // its size under the bridge.
            var size = _source.Rect.Rect.Size;
            _source.SetParent(bridge);
            _source.Rect.SetSize(size);
            // Hidden during the flight, or the element would be seen twice.
            _target.SetActive(false);
        }

        /// <summary>
        /// Counts from the recorded start, not from the last frame: a share of 0.5 between x = 100
        /// and x = 300 gives 200, however many frames were skipped.
        /// </summary>
        public void Move(float share)
        {
            var rect = _source.Rect;
            rect.Position = Vector3.Lerp(_srcPosition, _dstPosition, share);
            rect.LocalRotation = Quaternion.Lerp(_srcRotation, _dstRotation, share);
            rect.LocalScale = Vector3.Lerp(_srcScale, _dstScale, share);
        }

        public void PutBack()
        {
            // Comes before the check, as the target must reappear even if the source is gone.
            _target.SetActive(true);
            if (_source.IsDestroyed) return;
            _source.SetParent(_originalParent, keepWorld: false);
            // Needs the parent first, since the index counts among its children.
            _source.SiblingIndex = _originalSiblingID;
            var rect = _source.Rect;
            rect.SizeDelta = _srcSizeDelta;
            (rect.LocalPosition, rect.LocalRotation, rect.LocalScale) = (_srcLocalPosition, _srcLocalRotation, _srcScale);
        }

        // The target is measured as it lies when its screen is at rest, whatever zoom the screen has now.
        private static (Vector3 Position, Vector3 Scale, Quaternion Rotation) Measure(SceneObject target)
        {
            var rect = target.Rect;
            var tab = target.Parent?.GetComponentInParent<UITab>()?.Transform;
            var zoom = tab?.LocalScale ?? Vector3.One;
            // At a zoom of 0.85 an element 100 units from the tab's origin would be measured at
            // 85. The old zoom returns before the method ends.
            if (tab is not null) tab.LocalScale = Vector3.One;
            var pose = (rect.Position, rect.LocalScale, rect.Rotation);
            if (tab is not null) tab.LocalScale = zoom;
            return pose;
        }
    }
}
