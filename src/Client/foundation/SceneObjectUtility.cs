using Zel.Engine;

namespace Zel;

/// <summary>The functions of <see cref="Utility"/> that need scene objects.</summary>
public static class SceneObjectUtility
{
    extension(Utility)
    {
        public static void SetLayerRecursively(SceneObject root, int layer) => root.SetLayerRecursively(layer);

        /// <summary>Gives the whole tree the layer and the active state of another object.</summary>
        public static void SetActiveAndLayerRecursively(SceneObject root, SceneObject refObj)
        {
            root.SetLayerRecursively(refObj.Layer);
            root.SetActiveRecursively(refObj.ActiveSelf);
        }

        /// <summary>Shows or hides the drawing of every widget and figure in the tree.</summary>
        public static void SetVisibleRecursively(SceneObject root, bool visible)
        {
            foreach (var piece in root.GetAllInChildren<IHideable>()) piece.SetVisible(visible);
        }

        public static void SetRendererAndColliderRecursively(SceneObject root, bool visible)
        {
            foreach (var component in root.GetAllInChildren<Component>())
                if (component is Renderer or Collider)
                    component.Enabled = visible;
        }

        /// <summary>The first object of a name, parents first.</summary>
        /// <param name="generation">how many levels below the root are searched; all if negative</param>
        public static SceneObject? SearchObjectInChildren(SceneObject root, string name, int generation = -1)
        {
            if (root.Name == name) return root;
            if (generation == 0) return null;
            foreach (var child in root.Children)
                if (!child.IsDestroyed && SearchObjectInChildren(child, name, generation - 1) is { } found)
                    return found;
            return null;
        }

        /// <summary>The first component of a type on an object of a name.</summary>
        public static T? SearchComponentInChildren<T>(SceneObject root, string name) where T : class =>
            root.Tree().Where(o => o.Name == name).Select(o => o.Get<T>()).FirstOrDefault(found => found is not null);

        /// <summary>Moves the child below another object; it keeps its local place and so moves with its new parent.</summary>
        public static void SetParent(SceneObject parent, SceneObject child) => child.SetParent(parent);

        /// <summary>The first camera of the interface, null when there is none.</summary>
        public static Camera? GetUiCamera() => World.Current.Cameras.FirstOrDefault(c => c.TakesTouches && c.IsWorking);

        /// <summary>The camera of the interface and how many units it shows.</summary>
        public static Camera? CalcUiCameraScreenSize(out float width, out float height)
        {
            var camera = GetUiCamera();
            height = 2 * camera?.OrthographicSize ?? 0;
            width = height * World.Current.Screen.Aspect;
            return camera;
        }
    }
}
