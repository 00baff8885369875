using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older operations on an arena's light and the picture's quality.</summary>
public static class LightOperations
{
    extension(IrradianceEnvMap it)
    {
        public void SetTexture(string picture)
        {
            foreach (Material material in it.Node.Get<Model>()?.Materials ?? [])
                material.Pictures["_MainTex"] = picture;
        }
    }

    extension(RealtimeReflections it)
    {
        /// <summary>The plane through a point of the world as a camera sees it, moved along its normal by the surface's offset.</summary>
        public Vector4 CameraSpacePlane(Camera camera, Vector3 point, Vector3 normal, float sideSign)
        {
            Quaternion turn = Quaternion.Inverse(camera.Node.WorldRotation);
            Vector3 seen = Vector3.Transform(point + normal * it.clipPlaneOffset - camera.Node.World, turn);
            Vector3 up = normal == default ? default : Vector3.Normalize(Vector3.Transform(normal, turn)) * sideSign;
            return new(up, -Vector3.Dot(seen, up));
        }

        /// <summary>A projection whose near plane is this one.</summary>
        public static Matrix4x4 CalculateObliqueMatrix(Matrix4x4 projection, Vector4 clipPlane)
        {
            Matrix4x4.Invert(projection, out Matrix4x4 back);
            Vector4 corner = Vector4.Transform(new Vector4(MathF.Sign(clipPlane.X), MathF.Sign(clipPlane.Y), 1, 1), back);
            Vector4 near = clipPlane * (2 / Vector4.Dot(clipPlane, corner));
            (projection.M13, projection.M23, projection.M33, projection.M43) =
                (near.X - projection.M14, near.Y - projection.M24, near.Z - projection.M34, near.W - projection.M44);
            return projection;
        }
    }

    extension(ResolutionManager)
    {
        /// <summary>Sets the share of the window's width and height that is drawn. Both lie between 0 and 1.</summary>
        public static void SetScaleFactor(float x, float y)
        {
            if (x is not (> 0 and < 1))
                Log.Debug("#### Resolution X scale factor must be between 0 and 1");
            else if (y is not (> 0 and < 1))
                Log.Debug("#### Resolution Y scale factor must be between 0 and 1");
            else
                (ResolutionManager.xScaleFactor, ResolutionManager.yScaleFactor) = (x, y);
        }
    }

    extension(LightSettingLoader.LightingData record)
    {
        /// <summary>Adds an empty entry for every sky that has none, to be filled in by hand.</summary>
        public void InitDataFields()
        {
            foreach (CloudType clouds in Enum.GetValues<CloudType>())
                if (record.GetCloudData(clouds) == null)
                    record.cloudDependentObjects.Add(new(clouds));
            foreach (WeatherConditionType weather in Enum.GetValues<WeatherConditionType>())
                if (record.GetWeatherData(weather) == null)
                    record.weatherDependentObjects.Add(new(weather));
        }
    }
}
